import { CategoryRows } from './rows/CategoryRows';
import { PhotoField } from './rows/PhotoField';
import type { FirstStep } from './useFirstStep';

export const firstStepRows = (form: FirstStep) => ({
  photos: <PhotoField photos={form.photos} onAdd={form.addPhotos} onDelete={form.deletePhoto} />,
  categories: <CategoryRows heading="Select Main Category" categories={form.categories} form={form} />,
});
