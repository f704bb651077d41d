// What the forms send, in the server's order. A field that is `undefined` is left out.
import { currency } from '#/core/config';
import type { UserLocation } from '#/core/permissions/location';
import type { ListingAd, Vertical } from '../records';
import type { Entries, EntriesState, TextKey } from './entries';
import { CONTACT_OPTIONS, HIDE_PHONE } from './layouts';
import { joinNumber } from './numbers';

export type Form = Pick<EntriesState, 'entries' | 'edits'>;
export type Parts = Record<string, string | number | undefined>;

const EMIRATES = 'United Arab Emirates';

const always = (entries: Entries, ...keys: TextKey[]) => Object.fromEntries(keys.map((key) => [key, entries[key]]));
const filled = (entries: Entries, ...keys: TextKey[]) =>
  Object.fromEntries(keys.map((key) => [key, entries[key] || undefined]));
/** Also those that were erased, as empty texts: what is left out the server keeps. */
const filledOrErased = ({ entries, edits }: Form, ...keys: TextKey[]) =>
  Object.fromEntries(keys.map((key) => [key, entries[key] || (key in edits ? '' : undefined)]));

/** With its numbers as ads store them. */
function joined({ entries, edits }: Form): Form {
  const { dialling, phoneNo, whatsapp } = entries;
  const numbers = { phoneNo: joinNumber(dialling, phoneNo), whatsapp: joinNumber(dialling, whatsapp) };
  return { entries: { ...entries, ...numbers }, edits };
}

export interface Origin {
  userid: string;
  /** Of the ad that is saved again. */
  id?: string;
  item?: ListingAd;
  /** Where the phone is. */
  location?: UserLocation | null;
}

export const propertyParts = ({ entries }: Form, { userid, id, item, location }: Origin): Parts => ({
  country: (!id && location?.country) || EMIRATES,
  ...always(entries, 'city', 'propertyType', 'shortTitle', 'mainCategory', 'subCategory', 'landlordAgent'),
  userid,
  add_post: 'Property',
  lat: item?.lat || (location?.latitude ?? ''),
  long: item?.long || (location?.longitude ?? ''),
  location: entries.location || location?.address || undefined,
  _id: id,
});

export const motorsParts = (form: Form, { userid, id }: Origin): Parts => ({
  country: id ? 'UAE' : EMIRATES,
  ...always(form.entries, 'city', 'shortTitle', 'mainCategory', 'subCategory'),
  ...filledOrErased(form, 'makemodel', 'trim', 'regional_specs', 'year', 'kilometers', 'bodytype'),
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

export function propertyBody(typed: Form, id: string) {
  const form = joined(typed);
  const { entries } = form;
  return {
    ...filledOrErased(form, 'youtubeURL', 'phoneNo', 'price', 'description'),
    ...filledOrErased(form, 'size', 'closingFee', 'bedrooms', 'bathrooms'),
    readyDate: entries.readyDate.toISOString(),
    ...filledOrErased(form, 'annualFee'),
    furnished: { Furnished: true, Unfurnished: false }[entries.furnished],
    ...filledOrErased(form, 'referenceID', 'buyerFee', 'sellerFee', 'maintenanceFee'),
    ...filled(entries, 'occupancyStatus', 'location'),
    id,
    ...filledOrErased(form, 'whatsapp'),
    amenities: entries.amenities,
    add_post: 'Property',
  };
}

export function motorsBody(typed: Form, id: string) {
  const form = joined(typed);
  const { entries } = form;
  return {
    ...filledOrErased(form, 'youtubeURL'),
    ...always(entries, 'phoneNo', 'price'),
    ...filledOrErased(form, 'whatsapp', 'description'),
    ...always(entries, 'fueltype', 'externalcolor', 'interior_color', 'warranty', 'doors'),
    ...always(entries, 'transmission_types', 'seating_capacity'),
    ...filledOrErased(form, 'horosepower'),
    steering_side: entries.steering_side,
    add_post: 'Motors',
    technical_features: entries.technical_features,
    extras: entries.extras,
    ...filledOrErased(form, 'location'),
    status: 'active',
    id,
  };
}
