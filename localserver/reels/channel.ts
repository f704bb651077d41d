/*
 * Builds the list of channel videos from a small set of films and a longer table of titles.
 * Several entries play the same film and differ in banner, title and description. The finished
 * list is made once, when the module loads, and the channel route searches it by title and cuts it
 * into pages.
 */
import { seedId } from '../core/people';
import type { Picture } from '../core/pictures';

/** The long films, and the pictures that each passes over. `tools/make-films.ts` makes them. */
export const films = {
  desert: ['dunes', 'balloons', 'dunes-night'],
  city: ['skyline-dusk', 'marina', 'mosque'],
  coast: ['dhow', 'mangroves', 'hatta'],
  kitchen: ['karak', 'luqaimat', 'shakshuka'],
  studio: ['pottery', 'calligraphy', 'perfume'],
} satisfies Record<string, Picture[]>;

/**
 * The key type ties each row to a film that exists, so a misspelt film fails type checking. There
 * are 27 rows over five films. A row's place decides its id: a new row belongs at the end, or the
 * ids of those after it shift. A banner needn't be one of the film's own pictures, as with `moon`
 * for `desert`.
 */
const catalogue: [film: keyof typeof films, banner: Picture, title: string, description: string][] = [
  ['desert', 'dunes', 'Crossing the Empty Quarter in three days', 'From Liwa to the last dune'],
  ['kitchen', 'karak', 'The perfect karak, step by step', 'Cardamom, saffron and patience'],
  ['city', 'skyline-dusk', 'دبي من الغروب حتى منتصف الليل', 'جولة على ضفاف الخور'],
  ['coast', 'dhow', 'A day at sea with the last dhow builders', 'Teak, rope and no drawings'],
  ['studio', 'pottery', 'Your first bowl on the wheel', 'Pottery for beginners, lesson 1'],
  ['desert', 'balloons', 'Sunrise from a balloon over the desert', 'Was it worth getting up at 3?'],
  ['kitchen', 'luqaimat', 'لقيمات مقرمشة على طريقة جدتي', 'وصفة لا تفشل أبدًا'],
  ['coast', 'mangroves', 'Kayaking through the mangroves', 'Herons, crabs and silence'],
  ['city', 'mosque', 'How the Grand Mosque was built', 'Eleven years in marble'],
  ['studio', 'calligraphy', 'أساسيات الخط العربي للمبتدئين', 'الدرس الأول: القلم والنقطة'],
  ['desert', 'dunes-night', 'Photographing the Milky Way with a phone', 'Settings, places and months'],
  ['kitchen', 'shakshuka', 'Friday breakfast for six in twenty minutes', 'One pan, no stress'],
  ['city', 'marina', 'दुबई मरीना में एक शाम', 'पैदल सैर, कम बजट में'],
  [
    'coast',
    'hatta',
    'Hatta: the whole hike, with every wrong turn we took so that you don’t have to',
    'Map and packing list',
  ],
  ['studio', 'perfume', 'What makes oud so expensive?', 'A visit to a blender in Sharjah'],
  ['desert', 'moon', 'Full moon at Al Qudra', 'A quiet night by the lakes'],
  ['kitchen', 'hummus', 'The smoothest hummus you will make', 'The secret is ice'],
  ['city', 'fireworks', 'New Year’s fireworks from five rooftops', 'Which view wins?'],
  ['coast', 'beach', 'সমুদ্রের ধারে ছুটির দিন', 'পরিবার নিয়ে জুমেইরা সৈকতে'],
  ['studio', 'painting', 'Painting light in one sitting', 'Three colours are enough'],
  ['desert', 'camp', 'Desert camping: what to bring', 'And what to leave at home'],
  ['kitchen', 'dates', 'Tasting twelve kinds of dates', 'From Khalas to Medjool'],
  ['city', 'skyline-fog', 'Above the fog', 'Winter mornings on the 80th floor'],
  ['coast', 'reef', 'Diving in Fujairah', 'Turtles at Al Aqah'],
  ['studio', 'tiles', 'The geometry of a zellige star', 'With ruler and compass'],
  ['desert', 'camels', 'يوم في عزبة الإبل', 'من الفجر حتى المغرب'],
  ['city', 'corniche', 'Cycling the Corniche from end to end', 'Eight flat kilometres'],
];

/**
 * The first row gives `/uploads/films/desert.mp4` with `/uploads/posts/dunes.jpg`; the sixth plays
 * the same file under `balloons.jpg`. `path` has no host: the route takes it out of the answer and
 * sends a full `url` in its place.
 */
export const channelVideos = catalogue.map(([film, banner, title, description], index) => ({
  _id: seedId(0x7c, index + 1),
  path: `/uploads/films/${film}.mp4`,
  bannerImage: `/uploads/posts/${banner}.jpg`,
  title,
  description,
}));
