import * as v from 'valibot';
import { currency } from '#/core/config';
import { id, maybe, maybeNumber, number, rowsOf, text, typed } from '#/core/net/schemas';

/** An ad's `add_post`. */
export type Vertical = 'Property' | 'Motors' | 'classified' | 'Furniture and Garden';

const nameList = v.array(v.string());
/** A list of names, which may come as the JSON text of one. */
const names = v.fallback(v.union([nameList, v.pipe(v.string(), v.parseJson(), nameList)]), []);

export const ListingImage = v.looseObject({ _id: text, slNo: maybeNumber, image: text });
export type ListingImage = v.InferOutput<typeof ListingImage>;

const furnished = maybe(v.union([v.boolean(), v.string()]));

/** What the form sends as `furnished` and `referenceID` may come back as `isFurnished` and `propertyReference`. */
const property = {
  propertyType: text,
  landlordAgent: text,
  /** Square feet. */
  size: typed,
  bedrooms: typed,
  bathrooms: typed,
  closingFee: typed,
  annualFee: typed,
  buyerFee: typed,
  sellerFee: typed,
  maintenanceFee: typed,
  readyDate: text,
  readyByDate: text,
  furnished,
  isFurnished: furnished,
  referenceID: typed,
  propertyReference: typed,
  occupancyStatus: text,
  amenities: names,
  rentispaid: text,
  RERAtitledeednumber: typed,
  developer: text,
  similartransaction: maybe(v.array(v.object({ date: text, price: typed, sqft: typed }))),
};

const motors = {
  makemodel: text,
  trim: text,
  regional_specs: text,
  bodytype: text,
  year: typed,
  kilometers: typed,
  fueltype: text,
  externalcolor: text,
  interior_color: text,
  warranty: text,
  doors: text,
  transmission_types: text,
  seating_capacity: text,
  steering_side: text,
  horosepower: typed,
  technical_features: names,
  extras: names,
  phonecode: typed,
};

const goods = { contactoptions: text, age: text, usage: text, condition: text };

/** An ad of any vertical; the fields of the other verticals are empty. It is handed on whole, also to the server. */
export const ListingAd = v.looseObject({
  _id: id,
  userid: text,
  userinfo: maybe(v.looseObject({ _id: text, name: text, image: text })),
  /** A `Vertical`, or one that this app doesn't know. */
  add_post: text,
  /** "draft", "active" (finished, not yet approved) or "live". */
  status: text,
  shortTitle: text,
  description: text,
  price: typed,
  /** Homes come without one. */
  currency: v.fallback(v.pipe(v.string(), v.nonEmpty()), currency),
  images: rowsOf(ListingImage),
  country: text,
  city: text,
  location: text,
  lat: typed,
  long: typed,
  mainCategory: text,
  subCategory: text,
  phoneNo: typed,
  whatsapp: typed,
  youtubeURL: text,
  viewsCount: number,
  ...property,
  ...motors,
  ...goods,
});
export type ListingAd = v.InferOutput<typeof ListingAd>;

export const ListingSubcategory = v.object({ _id: id, name: text });
export type ListingSubcategory = v.InferOutput<typeof ListingSubcategory>;

export const ListingCategory = v.object({
  _id: id,
  name: text,
  /** The purpose under which the ad form offers it. */
  propertytype: text,
  /** The purpose under which the filter offers it. */
  selecttype: text,
  subcategories: rowsOf(ListingSubcategory),
});
export type ListingCategory = v.InferOutput<typeof ListingCategory>;

export const TopCategoryGroup = v.object({
  _id: id,
  categoryName: text,
  selecttype: text,
  subcategories: rowsOf(ListingSubcategory),
  properties: rowsOf(ListingAd),
});
export type TopCategoryGroup = v.InferOutput<typeof TopCategoryGroup>;

/** The answer of a list of ads, which stand under `users`. No `totalPages` is one page. */
export const ListingPage = v.object({
  users: rowsOf(ListingAd),
  totalPages: number,
  total: number,
  subcategories: rowsOf(ListingSubcategory),
});

export const SellerInfo = v.looseObject({
  _id: id,
  name: text,
  email: text,
  image: text,
  followersCount: maybeNumber,
  followingCount: maybeNumber,
});
export type SellerInfo = v.InferOutput<typeof SellerInfo>;
