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
