import * as v from 'valibot';
import { currency } from '#/core/config';
import { apiClient } from '#/core/net/apiClient';
import { id, maybe, rowsOf, text } from '#/core/net/schemas';

/** An ad, handed on whole to the screen that shows it. */
const Ad = v.looseObject({
  _id: id,
  shortTitle: text,
  price: maybe(v.union([v.number(), v.string()])),
  city: text,
  country: text,
  images: rowsOf(v.looseObject({ image: text })),
});
export type Ad = v.InferOutput<typeof Ad>;

const TopCategory = v.object({ _id: id, categoryName: text, selecttype: text, properties: rowsOf(Ad) });
export type TopCategory = v.InferOutput<typeof TopCategory>;

export async function fetchTopCategories() {
  const { data } = await apiClient.get('/apis/property/gettopcategory', {
    params: { page: 1, limit: 10, add_post: 'Property' },
  });
  return v.parse(v.object({ data: rowsOf(TopCategory) }), data).data;
}

/** Without fractions, in the digit groups of the Indian subcontinent; empty when there is none. */
export function priceText(price: Ad['price']) {
  const amount = Number(price);
  return amount ? amount.toLocaleString('en-IN', { style: 'currency', currency, maximumFractionDigits: 0 }) : '';
}
