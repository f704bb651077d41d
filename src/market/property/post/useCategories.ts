import { useServerData } from '#/core/useServerData';
import { fetchCategories, fetchSubcategories } from '../listingApi';
import type { ListingAd, Vertical } from '../records';
import type { Entries } from './entries';

/** What a form offers as categories, and as sub-categories of the chosen one. Those of property depend on the purpose. */
export function useCategories(vertical: Vertical, { propertyType, mainCategory }: Entries, item?: ListingAd) {
  const purpose = vertical === 'Property' ? propertyType : undefined;
  const main = useServerData({
    name: ['adFormCategories', vertical, purpose],
    load: async (signal) =>
      (await fetchCategories(vertical, signal)).filter((one) => !purpose || one.propertytype === purpose),
    enabled: purpose !== '',
  });
  const storedId = item?.mainCategory ?? '';
  const stored = useServerData({
    name: ['adFormSubcategories', storedId],
    load: (signal) => fetchSubcategories(storedId, signal),
    enabled: !!storedId,
  });
  const chosen = main.data?.find(({ _id }) => _id === mainCategory);
  return {
    main,
    waitsForPurpose: purpose === '',
    subcategories: (mainCategory === storedId ? stored.data : undefined) ?? chosen?.subcategories ?? [],
    loading: [main, stored].some(({ fetching, data }) => fetching && !data),
  };
}
export type Categories = ReturnType<typeof useCategories>;
