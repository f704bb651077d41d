/** The pictures of the seeded posts by name, with width and height. `tools/make-media.ts` draws them. */
export const pictures = {
  // Desert
  dunes: [1080, 1350],
  'dunes-wide': [1080, 720],
  'dunes-rose': [1080, 1080],
  'dunes-night': [1080, 1350],
  camels: [1080, 720],
  balloons: [1080, 1350],
  camp: [1080, 810],
  // Cities
  'skyline-dusk': [1080, 1350],
  'skyline-night': [1080, 720],
  'skyline-fog': [1080, 1080],
  marina: [1080, 1350],
  corniche: [1080, 608],
  fireworks: [1080, 1350],
  mosque: [1080, 1080],
  villa: [1080, 1350],
  'villa-evening': [1080, 720],
  'rain-window': [1080, 1350],
  // Sea and mountains
  beach: [1080, 1080],
  'beach-wide': [1080, 608],
  dhow: [1080, 1350],
  mangroves: [1080, 1350],
  reef: [1080, 810],
  hatta: [1080, 1350],
  ridges: [1080, 720],
  palms: [1080, 1350],
  moon: [1080, 1080],
  // Food
  karak: [1080, 1350],
  dates: [1080, 1080],
  luqaimat: [1080, 1080],
  donuts: [1080, 1080],
  macarons: [1080, 1350],
  'ice-cream': [1080, 1350],
  sushi: [1080, 720],
  pizza: [1080, 1080],
  shakshuka: [1080, 1080],
  latte: [1080, 1080],
  citrus: [1080, 1350],
  hummus: [1080, 1080],
  // Cats
  'cat-ginger': [1080, 1350],
  'cat-black': [1080, 1080],
  'cat-white': [1080, 810],
  'cat-pair': [1080, 720],
  // Sport
  football: [1080, 1080],
  stadium: [1080, 720],
  cricket: [1080, 1080],
  padel: [1080, 1350],
  // Celebrations
  lanterns: [1080, 1350],
  rings: [1080, 1080],
  cake: [1080, 1350],
  party: [1080, 1080],
  eid: [1080, 1350],
  roses: [1080, 1080],
  // Things made by hand
  perfume: [1080, 1350],
  pottery: [1080, 1080],
  calligraphy: [1080, 1080],
  books: [1080, 810],
  vinyl: [1080, 1080],
  cactus: [1080, 1350],
  painting: [1080, 1350],
  tiles: [1080, 1080],
} satisfies Record<string, [number, number]>;

const alike = <const Name extends string>(size: [number, number], names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, size])) as Record<Name, [number, number]>;

/** What is offered in ads, the shop and restaurants. `wareUrl` gives a picture's address. */
// prettier-ignore
export const wares = {
  // Homes and places of work
  ...alike([720, 480], [
    'living-light', 'living-warm', 'living-dark', 'bedroom-light', 'bedroom-blue', 'kitchen-white', 'kitchen-green',
    'bathroom', 'office', 'tower-day', 'tower-dusk', 'block', 'townhouses', 'warehouse',
  ]),
  // Cars: one with "-back" shows the same car from behind
  ...alike([720, 480], [
    'sedan-white', 'sedan-white-back', 'sedan-blue', 'sedan-black', 'suv-white', 'suv-black', 'suv-black-back', 'suv-sand',
    'hatchback-red', 'hatchback-silver', 'coupe-yellow', 'coupe-red', 'pickup-grey',
  ]),
  // Furniture
  ...alike([720, 480], ['sofa-grey', 'sofa-green', 'armchair', 'bed', 'dining-table', 'coffee-table', 'wardrobe', 'bookshelf', 'desk']),
  // Goods
  ...alike([540, 540], [
    'phone-black', 'phone-blue', 'laptop', 'television', 'headphones-black', 'headphones-cream', 'speaker', 'camera',
    'watch-gold', 'watch-sport', 'sunglasses', 'handbag-tan', 'handbag-red', 'backpack', 'suitcase', 'sneaker-white',
    'sneaker-red', 'tshirt-white', 'tshirt-navy', 'dress', 'lipstick', 'cream-jar', 'lamp', 'kettle', 'bottle',
    'dumbbells', 'bicycle', 'washer', 'teddy',
  ]),
  // Dishes; the posts' pictures have more
  ...alike([600, 450], ['burger', 'fries', 'biryani', 'curry', 'kebab', 'falafel', 'shawarma', 'salad', 'noodles', 'pancakes', 'juice']),
};

export type Ware = keyof typeof wares;

/** Without a leading slash, as the server stores paths; a post's picture may be named too. */
export const wareUrl = (name: Ware | Picture) => `uploads/${name in wares ? 'wares' : 'posts'}/${name}.jpg`;

/** The clips, with width, height and seconds. Each has a picture of its first moments beside it. */
export const clips = {
  'dune-wind': [540, 960, 5],
  waves: [540, 960, 6],
  'night-fireworks': [540, 960, 5],
  campfire: [540, 960, 5],
  jellyfish: [540, 960, 7],
  rain: [540, 960, 5],
  'ginger-cat': [540, 960, 6],
  'balloon-ride': [540, 960, 7],
  'free-kick': [960, 540, 4],
  'karak-steam': [540, 676, 6],
  'night-drive': [960, 540, 6],
  'sky-lanterns': [960, 540, 8],
} satisfies Record<string, [number, number, number]>;

export type Picture = keyof typeof pictures;
export type Clip = keyof typeof clips;
