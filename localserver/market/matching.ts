import * as v from 'valibot';
import { text } from '../core/input';
import type { Ad } from './ads';
import { categoryOf } from './categories';

const plain = (value: unknown) =>
  String(value ?? '')
    .trim()
    .toLowerCase();

export const subcategoryOf = (ad: Ad) =>
  categoryOf(ad.mainCategory)?.subcategories.find(({ _id }) => _id === ad.subCategory);

/** Whether an ad fits what a query field asks for, which is given in lower case. */
type Test = (ad: Ad, wanted: string) => boolean;

const is =
  (field: string): Test =>
  (ad, wanted) =>
    plain(ad[field]) === wanted;
const begins =
  (field: string): Test =>
  (ad, wanted) =>
    plain(ad[field]).startsWith(wanted);

/** Every word stands in one of the ad's texts. */
const holds =
  (texts: (ad: Ad) => unknown[]): Test =>
  (ad, wanted) => {
    const all = texts(ad).map(plain).join(' ');
    return wanted.split(/\s+/).every((word) => all.includes(word));
  };

const amount = (value: unknown) => (plain(value) ? Number(value) : NaN);

/** A bound that is no number bounds nothing; an ad without the figure is outside every bound. */
const bounds = (of: (ad: Ad) => number): [least: Test, most: Test] => [
  (ad, wanted) => Number.isNaN(Number(wanted)) || of(ad) >= Number(wanted),
  (ad, wanted) => Number.isNaN(Number(wanted)) || of(ad) <= Number(wanted),
];

const SQUARE_METRES_PER_FOOT = 0.092903;
const [minPrice, maxPrice] = bounds((ad) => amount(ad.price));
// The filter always asks for a size, from 0 unless told: that is to find homes which don't say theirs.
const [minSize, maxSize] = bounds((ad) => Math.round((amount(ad.size) || 0) * SQUARE_METRES_PER_FOOT));
const [yearFrom, yearTo] = bounds((ad) => amount(ad.year));
const place = holds((ad) => [ad.city, ad.location]);

const tests = {
  search: holds((ad) => [
    ad.shortTitle,
    ad.makemodel,
    ad.city,
    ad.location,
    categoryOf(ad.mainCategory)?.name,
    subcategoryOf(ad)?.name,
  ]),
  title: holds((ad) => [ad.shortTitle]),
  Category: (ad, wanted) => [ad.mainCategory, categoryOf(ad.mainCategory)?.name].map(plain).includes(wanted),
  subCategory: is('subCategory'),
  city: place,
  location: place,
  minPrice,
  maxPrice,
  // Also by one word of it: "Rent", "Sale".
  propertyType: holds((ad) => [ad.propertyType]),
  bedrooms: (ad, wanted) => plain(ad.bedrooms) === (wanted === 'studio' ? '0' : wanted),
  bathrooms: is('bathrooms'),
  rentispaid: is('rentispaid'),
  minSize,
  maxSize,
  makemodel: holds((ad) => [ad.makemodel]),
  fueltype: is('fueltype'),
  regional_specs: begins('regional_specs'),
  transmissiontypes: begins('transmission_types'),
  yearFrom,
  yearTo,
  age: is('age'),
  usage: is('usage'),
  condition: is('condition'),
} satisfies Record<string, Test>;

type Field = keyof typeof tests;
const fields = Object.keys(tests) as Field[];

/** The query fields by which every list of ads can be narrowed. */
export const Wanted = v.object({
  add_post: text(),
  ...(Object.fromEntries(fields.map((field) => [field, text()])) as Record<Field, ReturnType<typeof text>>),
});
export type Wanted = v.InferOutput<typeof Wanted>;

const GOODS = ['classified', 'furniture and garden'];

/** The search for goods always says "classified", and a filter names no vertical: both mean the furniture too. */
function verticalsOf({ add_post, search }: Wanted) {
  const named = plain(add_post);
  return !named || (named === 'classified' && search) ? GOODS : [named];
}

export const matching = (ads: Ad[], wanted: Wanted) =>
  ads.filter(
    (ad) =>
      verticalsOf(wanted).includes(plain(ad.add_post)) &&
      fields.every((field) => !wanted[field] || tests[field](ad, plain(wanted[field]))),
  );
