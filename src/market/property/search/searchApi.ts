import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { group, number, rowsOf, text } from '#/core/net/schemas';
import { ADS_PER_PAGE, pageAfter } from '../listingApi';

/** How many matching homes there are of one kind, purpose and city. */
const PropertySearchGroup = v.object({
  // Only tells rows apart, and may be the record of what they are grouped by.
  _id: v.pipe(
    v.nonNullish(v.unknown()),
    v.transform((key) => JSON.stringify(key)),
  ),
  mainCategory: group({ _id: text, name: text }),
  subCategory: group({ _id: text, name: text }),
  propertyType: text,
  city: text,
  count: number,
});
export type PropertySearchGroup = v.InferOutput<typeof PropertySearchGroup>;

export async function searchGroups(search: string, next: string | number = 1, signal?: AbortSignal) {
  const page = Number(next);
  const params = { page, limit: ADS_PER_PAGE, add_post: 'Property', search };
  const { data } = await apiClient.get('/apis/property/property-global-search-by-group', { params, signal });
  const answer = v.parse(v.object({ data: rowsOf(PropertySearchGroup), totalPages: number }), data);
  return { rows: answer.data, next: pageAfter(page, answer.totalPages) };
}
