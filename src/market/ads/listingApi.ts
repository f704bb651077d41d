import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath, type Query } from '#/core/net/apiPath';
import { messageOf } from '#/core/net/errors';
import { accepted } from '#/core/net/http';
import { number, rowsOf } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import {
  type ListingAd,
  ListingCategory,
  ListingPage,
  ListingSubcategory,
  TopCategoryGroup,
  type Vertical,
} from './records';

/** Empty fields aren't sent; a "0" is. */
export const filledIn = (query: Query): Query =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => (value ?? '') !== ''));

export const ADS_PER_PAGE = 10;

/** Lists the live ads of any vertical. */
export const RECOMMENDED = '/apis/property/recommandproperty/live';

/** For `usePagedList`: the page after this one, while there is one. */
export const pageAfter = (page: number, totalPages: number) => (page < totalPages ? page + 1 : undefined);

/** One page of any list that answers its ads as `users`, in the form that `usePagedList` takes. */
export async function fetchAds(path: string, query: Query, next: string | number = 1, signal?: AbortSignal) {
  const page = Number(next);
  const { data } = await apiClient.get(path, { params: { page, limit: ADS_PER_PAGE, ...query }, signal });
  const { users, totalPages, total, subcategories } = v.parse(ListingPage, data);
  return { rows: users, next: pageAfter(page, totalPages), total, subcategories };
}

/** The same for a list that answers its rows as `data`. */
export async function fetchRows<Row>(
  row: v.GenericSchema<unknown, Row>,
  path: string,
  query: Query,
  next: string | number = 1,
  signal?: AbortSignal,
) {
  const page = Number(next);
  const { data } = await apiClient.get(path, { params: { page, limit: ADS_PER_PAGE, ...query }, signal });
  const answer = v.parse(v.object({ data: rowsOf(row), totalPages: number }), data);
  return { rows: answer.data, next: pageAfter(page, answer.totalPages) };
}

export const fetchTopCategories = (vertical: Vertical, next?: string | number, signal?: AbortSignal) =>
  fetchRows(TopCategoryGroup, '/apis/property/gettopcategory', { add_post: vertical }, next, signal);

/** Those of property come for all purposes together. */
export async function fetchCategories(vertical: Vertical, signal?: AbortSignal) {
  const type = vertical === 'classified' ? 'Classifieds' : vertical;
  const { data } = await apiClient.get('/apis/categories/list', { params: { type }, signal });
  return v.parse(rowsOf(ListingCategory), data);
}

export async function fetchSubcategories(categoryId: string, signal?: AbortSignal) {
  const { data } = await apiClient.get(apiPath`/apis/categories/subcategories/${categoryId}`, { signal });
  return v.parse(rowsOf(ListingSubcategory), data);
}

/** Gives the server's words about it, or `undefined` when nobody is signed in and nothing was sent. */
export async function saveFavourite(ad: ListingAd) {
  const userid = await currentUserId();
  if (!userid) return undefined;
  const body = { userid, property_id: ad._id, details: ad };
  const { data } = await accepted(apiClient.post('/apis/property/addpropertyfaviourites', body));
  return typeof data === 'string' ? data : messageOf(data);
}
