/*
 * Holds the shop's goods as literal data: runs of sizes with their surcharges, and shelves of
 * goods grouped by department. The catalogue walks it in written order, so position carries
 * meaning: the first row of a shelf counts as its new arrival, and moving a shelf or a row changes
 * the numbers that ids are made from. Shelves refer to a run of sizes by its key, so a surcharge
 * changed in one run reaches every shelf that uses it. The seeded orders find their goods by exact
 * name, and a product renamed here has to be renamed there too.
 */
import type { Picture, Ware } from '../core/pictures';

/**
 * What may stand in a picture column: a name that either of the two picture types admits. The
 * catalogue hands each one to `wareUrl` to get its address, so a further kind of picture has to be
 * understood there as well as added here.
 */
export type Shot = Ware | Picture;

/** Labels, each with what it costs on top of the product's price. */
export const sizeRuns = {
  clothes: { S: 0, M: 0, L: 0, XL: 10, XXL: 10 },
  shoes: { '38': 0, '39': 0, '40': 0, '41': 0, '42': 0, '43': 20, '44': 20 },
  storage: { '128 GB': 0, '256 GB': 300, '512 GB': 750 },
  screen: { '43"': 0, '55"': 600, '65"': 1400 },
  scent: { '50 ml': 0, '100 ml': 110 },
  bottle: { '500 ml': 0, '750 ml': 12, '1 l': 20 },
  weight: { '2 × 3 kg': 0, '2 × 5 kg': 30, '2 × 10 kg': 95 },
  box: { Small: 0, Medium: 35, Large: 80 },
};

/**
 * One subcategory with its goods. When the catalogue is made, the shelf itself becomes a record
 * with an id, a name and an image, and each row of `goods` becomes a product that points back to
 * it. The description and the run of sizes are shared by all rows, so goods that need other sizes
 * or another text need a shelf of their own. At least one row is required: the image is read from
 * the first row without a check, and an empty list would stop the whole catalogue from being made.
 */
export interface Shelf {
  /**
   * Becomes the subcategory's name, which the global search looks through: each typed word has to
   * occur in it, in any order and regardless of capitals, so "care skin" finds Skin Care. Shelves
   * are told apart by id, so two departments could each have one of the same name.
   */
  name: string;
  /** Said about each of its goods. */
  about: string;
  /**
   * The run whose labels become the sizes of each product here. Its extras are added to the row's
   * price: the Insulated Steel Bottle at 49 costs 49, 61 and 69 in its three sizes. The label XXL
   * starts with a stock of 0, which gives the shop something sold out. Without a run the list of
   * sizes stays empty, and the seller takes price and stock from the product itself and drops a
   * size that was sent along. With one, `offer` refuses a size that matches none of the labels
   * exactly.
   */
  sizes?: keyof typeof sizeRuns;
  /**
   * Read by position. The price is in dirhams, before the discount and without a size's extra. The
   * percentage is 0 for no discount and may be a fraction, as the 12.5 of the Marina Driving
   * Sunglasses; 189 with 20 off sells at 151.20. From 15 percent a product joins Best Deals, from
   * a price of 300 Free Delivery. The first row needs at least one picture, as it stands for the
   * whole shelf; further pictures keep their order in the product's `images`. Names should differ
   * across all shelves, since a lookup by name stops at the first match.
   */
  goods: [name: string, price: number, percentOff: number, ...pictures: Shot[]][];
}

/** Categories with their subcategories. Each shows the picture of its first product. */
// prettier-ignore
export const departments: Record<string, Shelf[]> = {
  Fashion: [
    { name: 'Dresses', sizes: 'clothes', about: 'A light, breathable weave that keeps its shape in the heat. Fully lined, and true to size.', goods: [
      ['Flowing Summer Dress', 189, 20, 'dress'], ['Linen Midi Dress', 229, 0, 'dress'], ['Evening Wrap Dress', 349, 10, 'dress'],
    ] },
    { name: 'T-Shirts', sizes: 'clothes', about: 'Soft combed cotton with a neckline that stays flat. Wash at 30 °C.', goods: [
      ['Everyday Cotton T-Shirt', 29.9, 10, 'tshirt-white', 'tshirt-navy'], ['Navy Crew Neck T-Shirt', 45, 0, 'tshirt-navy', 'tshirt-white'],
      ['Heavyweight Oversized Tee', 69, 0, 'tshirt-white'], ['Quick-Dry Training Tee', 55, 15, 'tshirt-navy'], ['تيشيرت قطن كلاسيكي', 39, 0, 'tshirt-white'],
    ] },
    { name: 'Sneakers', sizes: 'shoes', about: 'A cushioned sole and a padded collar for long days on your feet. Between two sizes, take the larger one.', goods: [
      ['Court Classic Sneakers', 249, 0, 'sneaker-white', 'sneaker-red'], ['Sprint Running Shoes', 319, 25, 'sneaker-red', 'sneaker-white'],
      ['Leather Low-Top Trainers', 379, 0, 'sneaker-white'], ['Street Canvas Sneakers', 139.5, 0, 'sneaker-red'],
    ] },
    { name: 'Handbags', about: 'Grained leather with a zipped inner pocket and a strap that comes off. Arrives in a dust bag.', goods: [
      ['Tan Leather Tote', 420, 15, 'handbag-tan', 'handbag-red'], ['Ruby Top-Handle Bag', 365, 0, 'handbag-red', 'handbag-tan'],
      ['Office Satchel with Padded Laptop Sleeve and Detachable Shoulder Strap', 515, 0, 'handbag-tan'], ['Mini Crossbody Bag', 175, 30, 'handbag-red'],
    ] },
    { name: 'Sunglasses', about: 'Polarised lenses with full UV400 protection, in a hard case.', goods: [
      ['Dune Polarised Sunglasses', 159, 0, 'sunglasses'], ['Marina Driving Sunglasses', 210, 12.5, 'sunglasses'], ['Weekend Shades', 79, 0, 'sunglasses'],
    ] },
    { name: 'Watches', about: 'Water resistant to 50 metres, with a two-year warranty.', goods: [
      ['Heritage Gold Watch', 890, 10, 'watch-gold'], ['Pulse Sport Watch', 449, 0, 'watch-sport'], ['Slim Dress Watch', 560, 0, 'watch-gold'], ['Trail GPS Watch', 799, 20, 'watch-sport'],
    ] },
  ],
  Electronics: [
    { name: 'Headphones', about: 'Up to 40 hours on one charge, with noise cancelling and a case that fits any bag.', goods: [
      ['Studio Wireless Headphones', 399, 20, 'headphones-black', 'headphones-cream'], ['Cloud Comfort Headphones', 279, 0, 'headphones-cream', 'headphones-black'], ['Commuter On-Ear Headphones', 129, 0, 'headphones-black'],
    ] },
    { name: 'Speakers', about: 'Full sound from a small box. Splash proof, and plays for 18 hours.', goods: [
      ['Pocket Bluetooth Speaker', 89.99, 15, 'speaker'], ['Majlis Party Speaker', 349, 0, 'speaker'], ['Belt-Drive Turntable', 649, 0, 'vinyl', 'speaker'],
    ] },
    { name: 'Laptops', sizes: 'storage', about: 'A bright 14-inch screen, a quiet keyboard with Arabic and English letters, and a battery for the whole day.', goods: [
      ['Feather 14 Laptop', 2899, 0, 'laptop'], ['Campus Laptop', 1599, 10, 'laptop'],
    ] },
    { name: 'Televisions', sizes: 'screen', about: '4K with HDR and all the usual streaming apps. The wall mount is in the box.', goods: [
      ['Vista 4K Smart TV', 1199, 15, 'television'], ['Cinema OLED TV', 3499, 0, 'television'],
    ] },
    { name: 'Cameras', about: 'A large sensor and fast autofocus, with a lens, a battery and a strap.', goods: [
      ['Traveller Mirrorless Camera', 2450, 0, 'camera'], ['Retro Compact Camera', 980, 5, 'camera'],
    ] },
  ],
  Mobiles: [
    { name: 'Smartphones', sizes: 'storage', about: 'Two SIM cards, 5G and a battery that lasts two days. With a one-year warranty in the UAE.', goods: [
      ['Falcon 12 Smartphone', 1899, 10, 'phone-blue', 'phone-black'], ['Falcon 12 Pro Smartphone', 2999, 0, 'phone-black', 'phone-blue'], ['Breeze Lite Smartphone', 649, 0, 'phone-blue'],
    ] },
  ],
  Beauty: [
    { name: 'Perfume', sizes: 'scent', about: 'Blended in the Emirates, and made to last from morning to night.', goods: [
      ['Amber Oud Eau de Parfum', 240, 15, 'perfume', 'roses'], ['Taif Rose Eau de Parfum', 195, 0, 'perfume', 'roses'], ['عطر العود الملكي', 380, 0, 'perfume'],
    ] },
    { name: 'Make-up', about: 'Rich colour in one stroke, without drying the lips.', goods: [['Velvet Matte Lipstick', 59, 0, 'lipstick'], ['Satin Shine Lipstick', 49.5, 10, 'lipstick']] },
    { name: 'Skin Care', about: 'Light, free of fragrance and quickly absorbed. For all skin types.', goods: [['Daily Moisture Cream', 85, 0, 'cream-jar'], ['Overnight Repair Cream', 135, 20, 'cream-jar']] },
  ],
  'Home Decor': [
    { name: 'Lighting', about: 'A warm light for evenings at home. The bulb is included.', goods: [['Bedside Table Lamp', 119, 0, 'lamp'], ['Brass Hanging Lanterns', 165, 10, 'lanterns']] },
    { name: 'Vases & Plants', about: 'Made by hand, so no two are quite the same.', goods: [['Glazed Vase Set', 145, 0, 'pottery'], ['Potted Cactus Trio', 75, 0, 'cactus']] },
    { name: 'Wall Art', about: 'Ready to hang, and signed by the artist.', goods: [['Noor Calligraphy Print', 220, 0, 'calligraphy'], ['Deep Tide Canvas', 480, 15, 'painting'], ['Painted Star Tiles', 96, 0, 'tiles']] },
  ],
  Appliances: [
    { name: 'Kitchen', about: 'Boils in three minutes and turns itself off. With a three-pin plug.', goods: [['Quick-Boil Kettle', 99, 0, 'kettle'], ['Barista Pour-Over Kettle', 189, 10, 'kettle']] },
    { name: 'Laundry', about: 'Quiet, sparing with water, and installed free of charge.', goods: [['Front-Load Washer 8 kg', 1349, 12, 'washer']] },
  ],
  Furniture: [
    { name: 'Living Room', about: 'A solid wooden frame. Delivered assembled.', goods: [['Reading Armchair', 890, 0, 'armchair'], ['Three-Seat Velvet Sofa', 2790, 15, 'sofa-green', 'sofa-grey'], ['Oak Coffee Table', 540, 0, 'coffee-table']] },
    { name: 'Study', about: 'Put together in twenty minutes, with the tools in the box.', goods: [['Writing Desk', 620, 0, 'desk'], ['Open Bookshelf', 410, 10, 'bookshelf']] },
  ],
  Sports: [
    { name: 'Ball Games', about: 'Made for match days, and tough enough for daily training.', goods: [['Match Football', 95, 0, 'football'], ['Carbon Padel Racket', 429, 20, 'padel'], ['Willow Cricket Set', 310, 0, 'cricket']] },
    { name: 'Fitness', sizes: 'weight', about: 'A grip that doesn’t slip, and a coating that spares the floor.', goods: [['Dumbbell Pair', 69, 0, 'dumbbells']] },
    { name: 'Cycling', about: 'A light frame, seven gears and lights at both ends.', goods: [['City Bicycle', 1090, 10, 'bicycle']] },
  ],
  Travel: [
    { name: 'Luggage', about: 'Light, strong and within the cabin limits of most airlines.', goods: [['Cabin Suitcase', 329, 25, 'suitcase'], ['Daytrip Backpack', 149, 0, 'backpack']] },
    { name: 'Bottles', sizes: 'bottle', about: 'Keeps drinks cold for 24 hours and hot for 12.', goods: [['Insulated Steel Bottle', 49, 0, 'bottle']] },
  ],
  Gifts: [
    { name: 'Flowers & Sweets', sizes: 'box', about: 'Packed on the day it leaves, in a gift box with a card.', goods: [
      ['Box of Roses', 149, 0, 'roses'], ['Macaron Gift Box', 79, 10, 'macarons'], ['Dates and Arabic Coffee Set', 185, 0, 'dates'],
    ] },
    { name: 'Keepsakes', about: 'For a day to remember. Gift wrapping is included.', goods: [['Pair of Gold Rings', 1650, 0, 'rings'], ['Party Balloon Bouquet', 65, 0, 'party']] },
  ],
  Toys: [{ name: 'Soft Toys', about: 'Soft, washable and safe from birth.', goods: [['Cuddly Teddy Bear', 59, 0, 'teddy'], ['Giant Teddy Bear', 199, 15, 'teddy']] }],
  Books: [{ name: 'Book Sets', about: 'Hardbacks, chosen by our booksellers.', goods: [['Modern Classics, Set of Eight', 260, 10, 'books']] }],
};
