// What the forms send, in the server's order. A field that is `undefined` is left out.
import { currency } from '#/core/config';
import type { UserLocation } from '#/core/permissions/location';
import type { ListingAd, Vertical } from '../records';
import type { Entries, TextKey } from './entries';
import { CONTACT_OPTIONS, HIDE_PHONE } from './layouts';
import { joinNumber } from './numbers';

export type Parts = Record<string, string | number | undefined>;

const EMIRATES = 'United Arab Emirates';

const always = (entries: Entries, ...keys: TextKey[]) => Object.fromEntries(keys.map((key) => [key, entries[key]]));
const filled = (entries: Entries, ...keys: TextKey[]) =>
  Object.fromEntries(keys.map((key) => [key, entries[key] || undefined]));
/** Also those that were emptied, so that the server forgets them. */
const filledOrStored = (entries: Entries, stored: ListingAd | undefined, ...keys: TextKey[]) =>
  Object.fromEntries(keys.map((key) => [key, entries[key] || (stored?.[key] ? '' : undefined)]));

export interface Origin {
  userid: string;
  /** Of the ad that is saved again. */
  id?: string;
  item?: ListingAd;
  /** Where the phone is. */
  location?: UserLocation | null;
}

export const propertyParts = (entries: Entries, { userid, id, item, location }: Origin): Parts => ({
  country: (!id && location?.country) || EMIRATES,
  ...always(entries, 'city', 'propertyType', 'shortTitle', 'mainCategory', 'subCategory', 'landlordAgent'),
  userid,
  add_post: 'Property',
  lat: item?.lat || (location?.latitude ?? ''),
  long: item?.long || (location?.longitude ?? ''),
  location: item?.location || location?.address || undefined,
  _id: id,
});

export const motorsParts = (entries: Entries, { userid, id, item }: Origin): Parts => ({
  country: id ? 'UAE' : EMIRATES,
  ...always(entries, 'city', 'shortTitle', 'mainCategory', 'subCategory'),
  ...filledOrStored(entries, item, 'makemodel', 'trim', 'regional_specs', 'year', 'kilometers', 'bodytype'),
  ...(id ? { userid, _id: id } : { currency, add_post: 'Motors', userid, status: 'draft', log: '' }),
});

export const goodsParts = (entries: Entries, userid: string, vertical: Vertical): Parts => ({
  country: EMIRATES,
  ...always(entries, 'city', 'shortTitle', 'mainCategory', 'subCategory', 'price'),
  contactoptions: entries.contactoptions || CONTACT_OPTIONS[0],
  add_post: vertical,
  optiontypes: '',
  phoneNo: entries.phoneShown === HIDE_PHONE ? '' : entries.phoneNo,
  ...always(entries, 'whatsapp', 'location'),
  currency,
  userid,
  status: 'active',
  ...filled(entries, 'age', 'usage', 'condition'),
  description: entries.description,
});

export const propertyBody = (entries: Entries, id: string) => ({
  ...filled(entries, 'youtubeURL'),
  phoneNo: joinNumber(entries.dialling, entries.phoneNo),
  ...filled(entries, 'price', 'description', 'size', 'closingFee', 'bedrooms', 'bathrooms'),
  readyDate: entries.readyDate.toISOString(),
  ...filled(entries, 'annualFee'),
  furnished: { Furnished: true, Unfurnished: false }[entries.furnished],
  ...filled(entries, 'referenceID', 'buyerFee', 'sellerFee', 'maintenanceFee', 'occupancyStatus', 'location'),
  id,
  whatsapp: joinNumber(entries.dialling, entries.whatsapp) || undefined,
  amenities: entries.amenities,
  add_post: 'Property',
});

export function motorsBody(entries: Entries, id: string, stored?: ListingAd) {
  const joined = { ...entries, whatsapp: joinNumber(entries.dialling, entries.whatsapp) };
  return {
    ...filledOrStored(entries, stored, 'youtubeURL'),
    phoneNo: joinNumber(entries.dialling, entries.phoneNo),
    price: entries.price,
    ...filledOrStored(joined, stored, 'whatsapp', 'description'),
    ...always(entries, 'fueltype', 'externalcolor', 'interior_color', 'warranty', 'doors'),
    ...always(entries, 'transmission_types', 'seating_capacity'),
    ...filledOrStored(entries, stored, 'horosepower'),
    steering_side: entries.steering_side,
    add_post: 'Motors',
    technical_features: entries.technical_features,
    extras: entries.extras,
    ...filledOrStored(entries, stored, 'location'),
    status: 'active',
    id,
  };
}
