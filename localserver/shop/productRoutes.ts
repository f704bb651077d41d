/*
 * Answers the product addresses: the home screen, the list of a showcase, the list of a category
 * and the search. Each reads the world's catalogue, filters it and cuts out a part. Lists of
 * products go through `mixed` before the cut, so that the first page already shows a variety; only
 * the search keeps the catalogue's order.
 */
import { type OpenRoutes, pageOf, refuse } from '../core/request';
import type { World } from '../core/world';
import { catalogue, type Product, showcases } from './catalogue';

const slides = ['scents', 'sport', 'home', 'gifts'].map((name) => ({ image: [`slides/${name}.jpg`] }));

/** One of each subcategory first, then the second of each: like goods would otherwise stand side by side. */
function mixed(products: Product[]) {
  // Counts the products of each subcategory met so far, and that count is the next one's rank. A1,
  // A2, B1 from two subcategories get 0, 1, 0 and come out as A1, B1, A2.
  const seen = new Map<string, number>();
  const ranked = products.map((product) => {
    const rank = seen.get(product.subcategoryId) ?? 0;
    seen.set(product.subcategoryId, rank + 1);
    return { product, rank };
  });
  // Sorting is stable, so equal ranks keep the catalogue's order. It works on the new array, which
  // leaves the caller's list as it was.
  return ranked.sort((a, b) => a.rank - b.rank).map(({ product }) => product);
}

/**
 * Without a name all products count; an unknown name gives an empty list, not an error.
 */
const showcaseOf = (world: World, name?: string) =>
  mixed(catalogue(world).products.filter(({ showcase }) => name === undefined || showcase.includes(name)));

export const openRoutes: OpenRoutes = {
  'GET /api/product/dashboardHome': ({ world }) => {
    // The home shows a product in one of its rails only.
    const shown = new Set<Product>();
    // Earlier showcases choose first: the Flowing Summer Dress belongs to two, and appears under
    // Best Deals but not under New Arrivals.
    const productGroups = showcases.map((showcasecategory) => {
      const products = showcaseOf(world, showcasecategory)
        .filter((one) => !shown.has(one))
        .slice(0, 8);
      for (const product of products) shown.add(product);
      return { showcasecategory, products };
    });
    return { success: true, sliders: slides, categories: catalogue(world).categories, productGroups };
  },

  'GET /api/product/showcasecategorywisereport': ({ world, query }) => {
    const { rows, total } = pageOf(showcaseOf(world, query.showcasecategory), query, 10);
    return { data: rows, total };
  },

  /** `categoryId` may name a subcategory, as the search's rows do. */
  'GET /api/product/categorywiseproduct': ({ world, query }) => {
    const { categories, products } = catalogue(world);
    const category = categories.find(({ _id }) => _id === query.categoryId);
    // With a subcategory's id, `category` stays undefined but its products are found here, and the
    // answer carries an empty list of subcategories. Only an id that matches neither is refused.
    const within = products.filter((one) => [one.categoryId, one.subcategoryId].includes(query.categoryId));
    if (!category && !within.length) refuse(404, 'There is no such category');
    // A missing or empty `sucategoryId` keeps everything; one from another category leaves an
    // empty list.
    const chosen = within.filter((one) => !query.sucategoryId || one.subcategoryId === query.sucategoryId);
    const { rows, total } = pageOf(mixed(chosen), query, 10);
    return { data: rows, subcategories: category?.subcategories ?? [], total };
  },

  'GET /api/product/globalsearch': ({ world, query }) => {
    const { categories, products } = catalogue(world);
    const words = (query.search ?? '').toLowerCase().split(/\s+/).filter(Boolean);
    // `every` is true for an empty list, so without the check of the length a blank search would
    // match everything.
    const matches = (name: string) => words.length > 0 && words.every((word) => name.toLowerCase().includes(word));
    const named = (rows: { _id: string; name: string }[]) =>
      pageOf(
        rows.filter(({ name }) => matches(name)),
        query,
        10,
      ).rows.map(({ _id, name }) => ({ _id, name }));
    return {
      categoryData: named(categories),
      subcategoryData: named(categories.flatMap(({ subcategories }) => subcategories)),
      productData: pageOf(
        products.filter(({ productname }) => matches(productname)),
        query,
        10,
      ).rows,
    };
  },
};
