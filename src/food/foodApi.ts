/*
 * Asks the server for food data and checks each answer against a schema before anyone sees it. All
 * requests go through one reader, which takes a signal so that the caller can cancel. Lists that
 * are read page by page come back in one common form, their rows and the number of the next page,
 * whichever way the server counts its pages.
 */
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import type { Query } from '#/core/net/apiPath';
import { group, number, rowsOf } from '#/core/net/schemas';
import type { Point } from '#/platform/MapView';
import {
  CategoryDish,
  FoodBrand,
  FoodCategory,
  FoodDashboardData,
  FoundDish,
  Restaurant,
  RestaurantMenu,
} from './records';

/**
 * An answer that doesn't fit the schema makes parse throw, so the caller gets a rejected promise,
 * just as with a failed request.
 */
async function read<Schema extends v.GenericSchema>(schema: Schema, name: string, params: Query, signal: AbortSignal) {
  return v.parse(schema, (await apiClient.get(`/api/food/${name}`, { params, signal })).data);
}

/**
 * The page size for the server, and also the divisor where pages are worked out from a count. Both
 * must stay the same number.
 */
const limit = 10;
const at = ({ latitude, longitude }: Point) => ({ lat: latitude, lng: longitude });
/**
 * Page 2 of 3 gives next 3; page 3 of 3 gives undefined, which ends the list. With 0 pages there
 * is no next one either.
 */
const paged = <Row>(rows: Row[], page: number, pages: number) => ({ rows, next: page < pages ? page + 1 : undefined });

/**
 * Serves two requests: nearby goes by totalPages, discounted by count.
 */
const Near = group({ resturant: rowsOf(Restaurant), totalPages: number, count: number });
const OfCuisine = group({ data: rowsOf(Restaurant), total_pages: number });
const OfCategory = group({ data: rowsOf(CategoryDish), all_category: rowsOf(FoodCategory), total_pages: number });
const Brands = group({ brand: rowsOf(FoodBrand) });
const Found = group({ data: rowsOf(FoundDish) });

export const foodApi = {
  dashboard: (place: Point, signal: AbortSignal) => read(FoodDashboardData, 'getdashboardlist', at(place), signal),

  categories: (signal: AbortSignal) => read(rowsOf(FoodCategory), 'getcategorylist', {}, signal),

  // Asks for the first page only, so at most the 10 best placed results are wanted.
  search: async (search: string, signal: AbortSignal) =>
    (await read(Found, 'get-global-search-items', { page: 1, limit, search }, signal)).data,

  menu: (restaurant_id: string, signal: AbortSignal) =>
    read(RestaurantMenu, 'get-items-by-resturants', { restaurant_id }, signal),

  async nearby(place: Point, page: number, signal: AbortSignal) {
    const answer = await read(Near, 'nearby-restaurants', { ...at(place), page, limit }, signal);
    return paged(answer.resturant, page, answer.totalPages);
  },

  async discounted(place: Point, restaurant_name: string, page: number, signal: AbortSignal) {
    const params = { ...at(place), page, limit, restaurant_name };
    const answer = await read(Near, 'discount-nearby-restaurants', params, signal);
    // Rounding up keeps the last, partly filled page: a count of 21 makes 3 pages.
    return paged(answer.resturant, page, Math.ceil(answer.count / limit));
  },

  // The first argument is the id of the cuisine, sent under the server's own name for it.
  async ofCuisine(foodcuisine: string, restaurant_name: string, page: number, signal: AbortSignal) {
    const answer = await read(
      OfCuisine,
      'get-items-by-cuisines',
      { foodcuisine, page, limit, restaurant_name },
      signal,
    );
    return paged(answer.data, page, answer.total_pages);
  },

  async ofCategory(category_id: string, place: Point, page: number, signal: AbortSignal) {
    const answer = await read(
      OfCategory,
      'get-items-by-categories',
      { category_id, page, limit, ...at(place) },
      signal,
    );
    // The categories come with every page, beside the rows, so a screen needs no second request
    // for them.
    return { ...paged(answer.data, page, answer.total_pages), categories: answer.all_category };
  },

  brands: async (place: Point, signal: AbortSignal) =>
    (await read(Brands, 'list-of-brand', { ...at(place), page: 1, limit }, signal)).brand,
};
