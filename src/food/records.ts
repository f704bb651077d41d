import * as v from 'valibot';
import { flag, group, id, maybe, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';

export const FoodCategory = v.object({ _id: id, category_name: text, category_image: text });
export type FoodCategory = v.InferOutput<typeof FoodCategory>;

export const Restaurant = v.object({
  _id: id,
  restaurant_name: text,
  restaurant_image: text,
  offerpercent: number,
  prep_time: number,
  distance_text: text,
  delivery_time_text: text,
  driving_distance_text: text,
  driving_duration_text: text,
  // Two flags, each read by lists of its own.
  is_open: v.optional(
    v.pipe(
      v.unknown(),
      v.transform((open) => open !== 0 && open !== false),
    ),
    true,
  ),
  is_closed: flag,
});
export type Restaurant = v.InferOutput<typeof Restaurant>;

export const FoodDashboardData = group({
  categories: rowsOf(FoodCategory),
  promooffer: rowsOf(v.object({ _id: id, image: text })),
  foodcuisine: rowsOf(v.object({ _id: id, cuisine_name: text, cuisine_image: text })),
  resturant: rowsOf(Restaurant),
  discountresturant: rowsOf(Restaurant),
  resturantbrand: rowsOf(v.object({ _id: id, name: text, image: text })),
});
export type FoodDashboardData = v.InferOutput<typeof FoodDashboardData>;

export const FoodBrand = v.object({ _id: id, brand_name: group({ name: text }), restaurant_id: Restaurant });

const dish = { _id: id, item_name: text, final_price: number, discount: number };
const Tab = v.object({ _id: id, category_name: text });

export const MenuItem = v.object({
  ...dish,
  description: text,
  item_image: text,
  final: maybeNumber,
  category_id: Tab,
  restaurant_id: group({ _id: text }),
});
export type MenuItem = v.InferOutput<typeof MenuItem>;

/** One without its restaurant is left out. */
export const CategoryDish = v.object({
  ...dish,
  restaurant_id: Restaurant,
  delivery_time_driving_min: maybeNumber,
  distance_driving_text: text,
});

/** It is handed on whole. */
export const FoundDish = v.looseObject({ ...dish, price: number, restaurant: group({ restaurant_name: text }) });
export type FoundDish = v.InferOutput<typeof FoundDish>;

export const RestaurantMenu = v.object({
  restaurant: group({
    restaurant_name: text,
    restaurant_image: text,
    manual_address: text,
    overall_rating: maybe(v.union([v.string(), v.number()])),
  }),
  restaurant_categories: rowsOf(v.object({ category_id: Tab })),
  data: rowsOf(MenuItem),
  prepTime: maybeNumber,
  deliveryTime: maybeNumber,
});
export type RestaurantMenu = v.InferOutput<typeof RestaurantMenu>;

/** An order carries its lines whole. */
export const FoodCartLine = v.looseObject({ _id: id, productname: text, images: text, price: number, qty: number });
export type FoodCartLine = v.InferOutput<typeof FoodCartLine>;
