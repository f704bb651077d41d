import type { ListingSubcategory } from '#/market/property/records';
import { Tabs } from '#/ui/Tabs';

interface CategoryStripProps<Category> {
  categories?: Category[];
  /** Its id. */
  chosen?: string;
  onChoose: (category: Category) => void;
}

/** Categories or sub-categories as one line of chips; nothing while there are none. */
export function CategoryStrip<Category extends ListingSubcategory>({
  categories,
  chosen = '',
  onChoose,
}: CategoryStripProps<Category>) {
  if (!categories?.length) return null;
  return (
    <Tabs
      strong
      tabs={categories.map(({ _id, name }) => ({ key: _id, label: name }))}
      value={chosen}
      onChange={(id) => onChoose(categories.find(({ _id }) => _id === id)!)}
    />
  );
}
