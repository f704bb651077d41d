import { useServerData } from '#/core/useServerData';
import { fetchSubcategories } from '../listingApi';
import type { ListingAd, Vertical } from '../records';
import { useAdCategories } from '../useAdCategories';
import type { Entries } from './entries';

/** What a form offers as categories, and as sub-categories of the chosen one. Those of property depend on the purpose. */
export function useCategories(vertical: Vertical, { propertyType, mainCategory }: Entries, item?: ListingAd) {
  const all = useAdCategories(vertical);
  const main = {
    ...all,
    data: all.data?.filter((one) => vertical !== 'Property' || one.propertytype === propertyType),
  };
  const waitsForPurpose = vertical === 'Property' && !propertyType;
  const storedId = item?.mainCategory ?? '';
  const stored = useServerData({
    name: ['adFormSubcategories', storedId],
    load: (signal) => fetchSubcategories(storedId, signal),
    enabled: !!storedId,
  });
  const chosen = main.data?.find(({ _id }) => _id === mainCategory);
  return {
    main,
    waitsForPurpose,
    subcategories: (mainCategory === storedId ? stored.data : undefined) ?? chosen?.subcategories ?? [],
    loading: !waitsForPurpose && [main, stored].some(({ fetching, data }) => fetching && !data),
  };
}
export type Categories = ReturnType<typeof useCategories>;
