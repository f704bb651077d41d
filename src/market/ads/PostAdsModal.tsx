import { asVerb } from '#/i18n/t';
import { Overlay } from '#/ui/Overlay';
import { AdForm } from './post/AdForm';
import { goods } from './post/layouts';
import { CategoryRows } from './post/rows/CategoryRows';
import { PhotoField } from './post/rows/PhotoField';
import { type GoodsFormProps, useGoodsForm } from './post/useGoodsForm';

/** The one-page form for general goods and furniture, over its home. Draw it only while it is open. */
export function PostAdsModal(props: GoodsFormProps) {
  const form = useGoodsForm(props);
  const own = {
    photos: <PhotoField photos={form.photos} onAdd={form.photos.pick} />,
    categories: <CategoryRows heading="Category" categories={form.categories} form={form} />,
  };
  return (
    <Overlay onBack={props.onClose}>
      <AdForm rows={goods} form={form} own={own} title="Ads Post" onBack={props.onClose} action={asVerb('Post')} />
    </Overlay>
  );
}
