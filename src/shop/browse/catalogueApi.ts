import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { type Query, withQuery } from '#/core/net/apiPath';
import { directData } from '#/core/net/direct';
import { flag, group, number, rowsOf } from '#/core/net/schemas';
import type { Page } from '#/core/usePagedList';
import { fileNames, ProductGroup, ShopCategory, ShopProduct, Subcategory } from '../records';

const HOME = '/api/product/dashboardHome';
const PAGE_SIZE = 10;

/** The catalogue names no user, and needs none. */
const read = (path: string, query: Query, signal: AbortSignal) => directData(withQuery(path, query), { signal });

const Home = group({
  success: flag,
  sliders: rowsOf(v.object({ image: fileNames })),
  categories: rowsOf(ShopCategory),
  productGroups: rowsOf(ProductGroup),
});
export type Home = v.InferOutput<typeof Home>;

export const getHome = async (signal: AbortSignal) => v.parse(Home, (await apiClient.get(HOME, { signal })).data);

export async function getCategories(signal: AbortSignal) {
  const { success, categories } = v.parse(Home, await read(HOME, {}, signal));
  return success ? categories : [];
}

const Products = group({ data: rowsOf(ShopProduct), total: number, subcategories: rowsOf(Subcategory) });

async function getProducts(path: string, query: Query, next: Page<unknown>['next'], signal: AbortSignal) {
  const page = Number(next ?? 1);
  const { data, total, subcategories } = v.parse(
    Products,
    await read(path, { ...query, page, limit: PAGE_SIZE }, signal),
  );
  return { rows: data, next: page * PAGE_SIZE < total ? page + 1 : undefined, subcategories };
}

export const getGroupProducts = (
  showcasecategory: string | undefined,
  page: Page<unknown>['next'],
  signal: AbortSignal,
) => getProducts('/api/product/showcasecategorywisereport', { showcasecategory }, page, signal);

/** `sucategoryId` is the server's own spelling. */
export const getCategoryProducts = (
  choice: { categoryId: string; sucategoryId?: string },
  page: Page<unknown>['next'],
  signal: AbortSignal,
) => getProducts('/api/product/categorywiseproduct', choice, page, signal);

const Found = group({
  categoryData: rowsOf(Subcategory),
  subcategoryData: rowsOf(Subcategory),
  productData: rowsOf(ShopProduct),
});

export const searchCatalogue = async (search: string, signal: AbortSignal) =>
  v.parse(Found, await read('/api/product/globalsearch', { page: 1, limit: PAGE_SIZE, search }, signal));
