/*
 * Builds the demo data of the food shop from a few small tables. Recipes by kind give the
 * categories, kitchens say which kinds a cuisine serves, and seeds place each restaurant in a
 * district. The dishes then combine all of these: each restaurant gets the recipes of its kinds,
 * priced with its own discount. Ids and most figures are derived from positions in the tables, so
 * moving or inserting a row changes the ids and numbers of those after it; add new rows at the
 * end.
 */
import { seedId } from '../core/people';
import { type Picture, type Ware, wareUrl } from '../core/pictures';
import { roomState } from '../core/world';
import { fils } from '../shop/vouchers';

/**
 * Pictures may come from either set, as wareUrl takes both.
 */
type Shot = Ware | Picture;
type Recipe = [name: string, price: number, picture: Shot, description: string];

/**
 * Adds the leading slash that makes the address absolute on this server.
 */
const path = (picture: Shot) => `/${wareUrl(picture)}`;

/** The kinds of food, which are also the tabs of the menus. */
// prettier-ignore
const recipes = {
  Burgers: [
    ['Classic Cheeseburger', 29, 'burger', 'Grilled beef, cheddar, lettuce and tomato in a toasted sesame bun.'],
    ['Golden Fries', 12, 'fries', 'Cut by hand and fried twice, with ketchup.'],
    ['Double Smash Burger', 42, 'burger', 'Two crisp patties, two slices of cheese, pickles and the house sauce.'],
  ],
  Pizza: [
    ['Pepperoni Pizza', 44, 'pizza', 'Beef pepperoni, mozzarella and olives on a dough that has rested for two days.'],
    ['Margherita', 36, 'pizza', 'Tomato, mozzarella and basil, from the wood oven.'],
  ],
  Shawarma: [
    ['Chicken Shawarma', 19.9, 'shawarma', 'From the spit, with garlic cream and pickles in thin bread.'],
    ['Falafel Plate', 18, 'falafel', 'Eight falafel, fried to order, with tahini.'],
    ['شاورما لحم', 22, 'shawarma', 'لحم متبّل مع الطحينة والبقدونس والبصل في خبز الصاج.'],
  ],
  Grills: [
    ['Kebab Platter', 52, 'kebab', 'Three charcoal skewers of minced lamb on warm bread, with grilled tomatoes.'],
    ['Hummus with Bread', 16, 'hummus', 'Smooth, with olive oil and whole chickpeas.'],
    ['Shish Tawook', 39, 'kebab', 'Chicken marinated overnight in yoghurt, lemon and garlic.'],
  ],
  Biryani: [
    ['Chicken Dum Biryani', 32, 'biryani', 'Saffron rice and chicken, sealed and steamed, with fried onions.'],
    ['Butter Chicken', 34, 'curry', 'In a mild tomato and cream gravy, with one naan.'],
    ['Lamb Machboos', 46, 'biryani', 'Spiced rice with slow-cooked lamb and dried lime.'],
  ],
  Sushi: [
    ['Salmon and Tuna Set', 64, 'sushi', 'Three nigiri and five maki, with ginger and wasabi.'],
    ['Chicken Ramen', 38, 'noodles', 'Noodles in a twelve-hour broth, with a soft egg and spring onion.'],
  ],
  Salads: [
    ['Greek Salad', 27, 'salad', 'Tomato, cucumber, olives and feta.'],
    ['Fattoush', 21, 'salad', 'Garden greens, sumac and pomegranate dressing.'],
  ],
  Breakfast: [
    ['Shakshuka', 28, 'shakshuka', 'Eggs baked in a spiced tomato sauce, with bread.'],
    ['Berry Pancakes', 31, 'pancakes', 'Five of them, with butter and date syrup.'],
  ],
  Desserts: [
    ['Luqaimat', 20, 'luqaimat', 'Crisp dumplings with date syrup and sesame.'],
    ['Box of Doughnuts', 26, 'donuts', 'Four, glazed this morning.'],
    ['Macarons', 33, 'macarons', 'Pistachio, rose and saffron.'],
  ],
  Drinks: [
    ['Fresh Orange Juice', 14, 'juice', 'Pressed to order, with nothing added.'],
    ['Karak Chai', 4.5, 'karak', 'Strong, sweet and full of cardamom.'],
    ['Caffè Latte', 17, 'latte', 'A double shot with steamed milk.'],
  ],
} satisfies Record<string, Recipe[]>;
/**
 * The exact names are known here because recipes is checked with satisfies; a plain Record
 * annotation would widen the keys to string, and a misspelt kind in kitchens would go unnoticed.
 */
type Kind = keyof typeof recipes;

/**
 * The picture of a category is that of its first recipe, so Grills shows the kebab. A kind
 * therefore needs at least one recipe, or this destructuring throws while the module loads.
 */
export const categories = Object.entries(recipes).map(([category_name, [[, , picture]]], index) => ({
  _id: seedId(0x210, index),
  category_name,
  category_image: path(picture),
}));

// prettier-ignore
const kitchens = {
  Emirati: ['luqaimat', ['Biryani', 'Grills', 'Desserts', 'Drinks']],
  Lebanese: ['hummus', ['Shawarma', 'Grills', 'Salads', 'Drinks']],
  Indian: ['curry', ['Biryani', 'Grills', 'Drinks']],
  American: ['burger', ['Burgers', 'Salads', 'Desserts', 'Drinks']],
  Italian: ['pizza', ['Pizza', 'Salads', 'Desserts', 'Drinks']],
  Japanese: ['noodles', ['Sushi', 'Salads', 'Drinks']],
  Persian: ['kebab', ['Grills', 'Biryani', 'Drinks']],
  Egyptian: ['falafel', ['Shawarma', 'Breakfast', 'Drinks']],
  Healthy: ['salad', ['Salads', 'Breakfast', 'Drinks']],
  Café: ['latte', ['Breakfast', 'Desserts', 'Drinks']],
} satisfies Record<string, [Shot, Kind[]]>;

/**
 * Only the picture is needed here; the kinds beside it are read when the dishes are built.
 */
export const cuisines = Object.entries(kitchens).map(([cuisine_name, [picture]], index) => ({
  _id: seedId(0x211, index),
  cuisine_name,
  cuisine_image: path(picture),
}));

/**
 * Latitude first, then longitude. The restaurants of a district are spread out from this point.
 */
const districts = {
  'Downtown, Dubai': [25.1972, 55.2744],
  'Al Karama, Dubai': [25.2455, 55.3048],
  'Dubai Marina': [25.0805, 55.1403],
  'Al Majaz, Sharjah': [25.3239, 55.3847],
  'Ajman Corniche': [25.418, 55.434],
  'Corniche, Abu Dhabi': [24.4749, 54.3452],
};

/**
 * A constant because the name does double duty: it stands in seeds, and dishes compares against it
 * to find the one restaurant with the long menu.
 */
export const BIG_MENU = 'Seven Kitchens Food Hall';

// prettier-ignore
const seeds: [name: string, cuisine: keyof typeof kitchens, cover: Shot, district: keyof typeof districts][] = [
  ['Cedar Spit', 'Lebanese', 'shawarma', 'Downtown, Dubai'],
  ['Stack & Smash', 'American', 'burger', 'Downtown, Dubai'],
  ['Forno Sette', 'Italian', 'pizza', 'Downtown, Dubai'],
  ['Koi Lantern', 'Japanese', 'noodles', 'Downtown, Dubai'],
  [BIG_MENU, 'Emirati', 'kebab', 'Downtown, Dubai'],
  ['Morning Dhow', 'Café', 'pancakes', 'Downtown, Dubai'],
  ['Malabar Monsoon', 'Indian', 'biryani', 'Al Karama, Dubai'],
  ['Karak Corner', 'Café', 'karak', 'Al Karama, Dubai'],
  ['مطعم بيت الجدة', 'Emirati', 'luqaimat', 'Al Karama, Dubai'],
  ['Nile Falafel', 'Egyptian', 'falafel', 'Al Karama, Dubai'],
  ['Green Crate', 'Healthy', 'salad', 'Dubai Marina'],
  ['Tide Sushi Bar', 'Japanese', 'sushi', 'Dubai Marina'],
  ['Stack & Smash Marina', 'American', 'fries', 'Dubai Marina'],
  ['Saffron Coals', 'Persian', 'kebab', 'Dubai Marina'],
  ['Lagoon Grill House', 'Lebanese', 'kebab', 'Al Majaz, Sharjah'],
  ['Copper Handi', 'Indian', 'curry', 'Al Majaz, Sharjah'],
  ['Forno Sette Sharjah', 'Italian', 'pizza', 'Al Majaz, Sharjah'],
  ['Sunny Side Kitchen', 'Healthy', 'shakshuka', 'Al Majaz, Sharjah'],
  ['The Old Pearl Diver’s Majlis Restaurant and Tea Garden', 'Emirati', 'dates', 'Ajman Corniche'],
  ['Cedar Spit Ajman', 'Lebanese', 'hummus', 'Ajman Corniche'],
  ['Sugar Dune', 'Café', 'donuts', 'Ajman Corniche'],
  ['Shiraz Garden', 'Persian', 'biryani', 'Corniche, Abu Dhabi'],
  ['Koi Lantern Corniche', 'Japanese', 'sushi', 'Corniche, Abu Dhabi'],
  ['Alexandria Street', 'Egyptian', 'shawarma', 'Corniche, Abu Dhabi'],
];

/**
 * Figures are worked out from the index and not drawn at random, so they are the same at every
 * start and tests can count on them.
 */
export const restaurants = seeds.map(([restaurant_name, cuisine, cover, district], index) => {
  // True for indexes 5, 12 and 19, so three of the 24 restaurants are closed.
  const closed = index % 7 === 5;
  // Ratings run from 4.1 to 4.9 and preparation takes 10 to 25 minutes. Index 3, for example, gets
  // (41 + 15 % 9) / 10 = 4.7, a 15 percent offer, 25 minutes, and a latitude 0.012 north of its
  // district's point. No district has more than six restaurants and they stand together in seeds,
  // so the six latitude steps keep any two of them from sharing a spot.
  return {
    _id: seedId(0x212, index),
    restaurant_name,
    restaurant_image: path(cover),
    manual_address: district,
    overall_rating: (41 + ((index * 5) % 9)) / 10,
    offerpercent: [0, 0, 15, 15, 20, 0, 15, 10][index % 8],
    prep_time: 10 + (index % 4) * 5,
    is_open: closed ? 0 : 1,
    is_closed: closed,
    cuisine,
    lat: districts[district][0] + 0.003 * (1 + (index % 6)),
    lng: districts[district][1] + 0.002 * (index % 3),
  };
});
/**
 * Taken from the data, so a field added above is part of the type at once.
 */
export type Restaurant = (typeof restaurants)[number];

/** A brand's restaurants begin with its name. */
export const brands = ['Cedar Spit', 'Stack & Smash', 'Forno Sette', 'Koi Lantern', 'Karak Corner'].map(
  (name, index) => ({ _id: seedId(0x213, index), name, image: `food/brand-${index + 1}.jpg` }),
);

/**
 * Starts at 1 because the number is also part of the file name.
 */
export const promos = [1, 2, 3, 4].map((index) => ({
  _id: seedId(0x214, index),
  image: `/uploads/food/promo-${index}.jpg`,
}));

const SIZES = ['Small', 'Large', 'for Two', 'for Four'];
/**
 * Five styles times four sizes make the twenty dishes. Each pair occurs once, so the names differ
 * even though the recipes repeat.
 */
const STYLES = ['', 'House ', 'Chef’s ', 'Homestyle ', 'Signature '];

/** Twenty dishes under each tab. */
const varied = (plain: Recipe[]) =>
  STYLES.flatMap((style, row) =>
    SIZES.map((size, column): Recipe => {
      // Walks through the recipes and starts over at the end. With three burgers, row 1 and column
      // 2 give (1 * 4 + 2) % 3 = 0, the Classic Cheeseburger.
      const [name, price, ...rest] = plain[(row * SIZES.length + column) % plain.length];
      // A style adds 1 for each row and a size adds 6 for each column, so that burger becomes
      // "House Classic Cheeseburger, for Two" at 29 + 1 + 12 = 42.
      return [`${style}${name}, ${size}`, price + row + column * 6, ...rest];
    }),
  );

/**
 * Unlike the restaurants, which are one list for everybody, dishes are asked for with a world:
 * dishes(world).
 */
export const dishes = roomState(() =>
  restaurants.flatMap((restaurant, at) => {
    const big = restaurant.restaurant_name === BIG_MENU;
    // The food hall serves all ten kinds, which makes 200 dishes. The others serve the kinds of
    // their cuisine, with the recipes as they stand. The cast is needed because Object.keys
    // returns plain strings.
    const kinds = big ? (Object.keys(recipes) as Kind[]) : kitchens[restaurant.cuisine][1];
    return kinds.flatMap((kind, tab) =>
      (big ? varied(recipes[kind]) : recipes[kind]).map(([item_name, price, picture, description], index) => {
        // Every second dish, starting with the first of each tab, carries the restaurant's offer;
        // the rest cost the full price.
        const discount = index % 2 ? 0 : restaurant.offerpercent;
        // The division by 100 brings the amount back to the unit of price. A dish of 64 at 15
        // percent off costs 54.4.
        const final_price = fils(price * (1 - discount / 100)) / 100;
        // Leaves room for 50 dishes in a tab and 20 tabs in a restaurant: restaurant 4, tab 2,
        // dish 3 gets 4000 + 100 + 3 = 4103. Beyond those limits two dishes would share an id. The
        // category and restaurant are the shared objects themselves, not copies.
        return {
          _id: seedId(0x215, at * 1000 + tab * 50 + index),
          item_name,
          description,
          item_image: path(picture),
          price,
          discount,
          final_price,
          final: final_price,
          category_id: categories.find(({ category_name }) => category_name === kind)!,
          restaurant_id: restaurant,
        };
      }),
    );
  }),
);
