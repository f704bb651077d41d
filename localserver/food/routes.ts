/*
 * Serves the food shop: the dashboard, menus, search, and lists by category, cuisine, brand and
 * distance. Cart and order requests come from buyingRoutes, which learns through the food object
 * how dishes are priced and shown. Lists that depend on where the customer is go through nearest,
 * which adds distances and times to each restaurant and sorts them; after that the handlers filter
 * and cut out a page. The seed function uses the same cart and order functions to give the first
 * user a past order.
 */
import { id, text, withInput } from '../core/input';
import { pageOf, refuse, type Routes } from '../core/request';
import type { World } from '../core/world';
import { distance, position } from '../feed/places';
import { addLine, addOrder, buyingRoutes, cartOf, type Seller, subtotalOf } from '../shop/buying';
import { brands, categories, cuisines, dishes, promos, type Restaurant, restaurants } from './restaurants';

/**
 * Gives undefined for an unknown id, and each caller decides what that means.
 */
const dishOf = (world: World, dishId: string) => dishes(world).find(({ _id }) => _id === dishId);

export const food: Seller = {
  paths: { cart: '/api/cart/food-', order: '/api/order/food-add', orders: '/api/order/order-food-list' },
  states: ['Order Placed', 'Processing', 'Packed', 'Shiped', 'Out for Delivery', 'Reject', 'Delivered'],
  fees: [0, 7, 10],
  sells: (world, dishId) => !!dishOf(world, dishId),
  // The price is the one after the discount. A dish that no longer exists is refused here, whereas
  // the cart and order views below put up with it.
  offer: (world, dishId) => ({
    size: '',
    price: (dishOf(world, dishId) ?? refuse(404, 'This dish is no longer available')).final_price,
  }),
  // If the dish is gone the line is still shown, with its name, picture and vendor undefined.
  inCart(world, line) {
    const dish = dishOf(world, line.productId);
    return { ...line, productname: dish?.item_name, images: dish?.item_image, vendorId: dish?.restaurant_id._id };
  },
  // The price shown is the one stored with the order line, so a later change to the dish doesn't
  // alter old orders. A missing dish makes productId null.
  inOrder(world, line) {
    const dish = dishOf(world, line.productId);
    const images = [dish?.item_image.replace('/uploads/', '')];
    return {
      ...line,
      final_price: line.price,
      productId: dish ? { _id: dish._id, item_name: dish.item_name, images } : null,
    };
  },
};

/**
 * Restaurants have these two fields as well, so they can be passed to distance as they are.
 */
type Point = { lat: number; lng: number };

/**
 * Works on a copy, as the restaurants are shared by all callers. At 6 km it gives 4 + 6 * 2.5 = 19
 * minutes and a drive of 7.5 km. The plain km stays unrounded for sorting and for the limit in
 * nearest.
 */
function seenFrom(point: Point, restaurant: Restaurant) {
  const km = distance(point, restaurant);
  // Roads are longer than the straight line.
  const minutes = Math.round(4 + km * 2.5);
  return {
    ...restaurant,
    km,
    minutes,
    distance_text: `${km.toFixed(1)} km`,
    delivery_time_text: `${minutes} mins`,
    driving_distance_text: `${(km * 1.25).toFixed(1)} km`,
    driving_duration_text: `${minutes} mins`,
  };
}

/** Nobody waits hours for dinner; but whoever is far from all of them sees all. */
function nearest(point: Point) {
  const all = restaurants.map((one) => seenFrom(point, one)).sort((a, b) => a.km - b.km);
  // Exactly 40 km is already too far. The list is sorted by then, so whichever of the two is
  // returned starts with the closest.
  const near = all.filter(({ km }) => km < 40);
  return near.length ? near : all;
}
const holds = (name: string, wanted: string) => name.toLowerCase().includes(wanted.toLowerCase());

export const routes: Routes = {
  ...buyingRoutes(food),

  'GET /api/food/getdashboardlist': withInput(position, ({ input }) => {
    const near = nearest(input);
    const resturant = near.filter((one) => one.is_open).slice(0, 2);
    // The comparison by identity works because both lists are taken from near; a second call of
    // nearest would make new objects, and the same restaurant could then appear twice. Closed ones
    // may appear in this list, unlike in the first.
    const discountresturant = near.filter((one) => one.offerpercent && !resturant.includes(one)).slice(0, 6);
    return {
      categories,
      promooffer: promos,
      foodcuisine: cuisines,
      resturant,
      discountresturant,
      resturantbrand: brands,
    };
  }),

  'GET /api/food/getcategorylist': () => categories,

  'GET /api/food/get-global-search-items': withInput({ search: text() }, ({ world, input, query }) => {
    // The line break between the two names keeps a search from matching the end of one together
    // with the start of the other.
    const found = dishes(world).filter((dish) =>
      holds(`${dish.item_name}\n${dish.restaurant_id.restaurant_name}`, input.search),
    );
    return {
      data: pageOf(found, query, 10).rows.map(({ _id, item_name, price, final_price, discount, restaurant_id }) => {
        const restaurant = { restaurant_name: restaurant_id.restaurant_name };
        return { _id, item_name, price, final_price, discount, restaurant };
      }),
    };
  }),

  'GET /api/food/get-items-by-resturants': withInput({ restaurant_id: id }, ({ world, input }) => {
    const restaurant =
      restaurants.find(({ _id }) => _id === input.restaurant_id) ?? refuse(404, 'There is no such restaurant');
    // Compares objects and not ids, which works because each dish holds the very restaurant object
    // from the shared list.
    const menu = dishes(world).filter((dish) => dish.restaurant_id === restaurant);
    // The dishes of a tab share one category object, so the Set leaves one for each tab, in menu
    // order.
    const tabs = [...new Set(menu.map((dish) => dish.category_id))];
    // The restaurant is sent once at the top, and its copy in each dish is cut down to the id.
    return {
      restaurant,
      restaurant_categories: tabs.map((category_id) => ({ _id: category_id._id, category_id })),
      data: menu.map((dish) => ({ ...dish, restaurant_id: { _id: restaurant._id } })),
    };
  }),

  'GET /api/food/get-items-by-categories': withInput({ category_id: id, ...position }, ({ world, input, query }) => {
    const ofKind = dishes(world).filter((dish) => dish.category_id._id === input.category_id);
    // Two of each restaurant at most: one long menu would fill the pages.
    const found = nearest(input).flatMap(({ _id, minutes, driving_distance_text }) =>
      ofKind
        .filter((dish) => dish.restaurant_id._id === _id)
        .slice(0, 2)
        .map((dish) => ({ ...dish, delivery_time_driving_min: minutes, distance_driving_text: driving_distance_text })),
    );
    const { rows, totalPages } = pageOf(found, query, 10);
    return { data: rows, all_category: categories, total_pages: totalPages };
  }),

  'GET /api/food/nearby-restaurants': withInput(position, ({ input, query }) => {
    const { rows, totalPages } = pageOf(nearest(input), query, 10);
    return { resturant: rows, totalPages };
  }),

  'GET /api/food/discount-nearby-restaurants': withInput(
    { ...position, restaurant_name: text() },
    ({ input, query }) => {
      const found = nearest(input).filter(
        (one) => one.offerpercent && holds(one.restaurant_name, input.restaurant_name),
      );
      // The count covers everything found, not just this page.
      return { resturant: pageOf(found, query, 10).rows, count: found.length };
    },
  ),

  'GET /api/food/get-items-by-cuisines': withInput({ foodcuisine: id, restaurant_name: text() }, ({ input, query }) => {
    // An unknown id leaves this undefined, which no restaurant has as its cuisine, so the answer
    // is an empty list and not an error.
    const cuisine = cuisines.find(({ _id }) => _id === input.foodcuisine)?.cuisine_name;
    const found = restaurants.filter(
      (one) => one.cuisine === cuisine && holds(one.restaurant_name, input.restaurant_name),
    );
    const { rows, totalPages } = pageOf(found, query, 10);
    return { data: rows, total_pages: totalPages };
  }),

  'GET /api/food/list-of-brand': withInput(position, ({ input, query }) => {
    // Gives one row for each restaurant and not for each brand: "Forno Sette Sharjah" begins with
    // "Forno Sette", so that brand can come twice. Restaurants outside every brand give no row.
    const found = nearest(input).flatMap((restaurant_id) =>
      brands
        .filter(({ name }) => restaurant_id.restaurant_name.startsWith(name))
        .map((brand_name) => ({ _id: restaurant_id._id, brand_name, restaurant_id })),
    );
    return { brand: pageOf(found, query, 10).rows };
  }),
};

/** The demo user has had dinner before. */
export function seed(world: World) {
  const userid = world.people[0]._id;
  for (const dish of dishes(world).slice(0, 2)) addLine(world, food, userid, dish._id, '', 2);
  // Taking the lines out with splice hands them to the order and empties the cart in one step, so
  // the user doesn't start with the old dinner in it.
  const products = cartOf(world, food, userid).splice(0);
  // The subtotal is in hundredths and the payment in whole units, hence the division. With no
  // delivery fee, the two agree.
  const payment = { method: 'cash on delivery', message: '', amount: subtotalOf(products) / 100 };
  addOrder(world, { seller: food, userid, orderstatus: 'Delivered', products, payment, deliveryfee: 0 });
}
