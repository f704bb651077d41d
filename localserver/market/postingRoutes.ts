/*
 * Takes an ad from its first form to going live. Homes and cars are posted in two steps: the first
 * creates a draft with category and photos, and may be sent again; the second adds the details and
 * starts the review. Other goods do both in one call. Handlers change the stored ad object itself,
 * and category, owner and photos are checked before anything is written to it.
 */
import * as v from 'valibot';
import { id, list, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, type Routes, type SignedCall } from '../core/request';
import { saveUploads } from '../core/uploads';
import { newId } from '../core/world';
import { type Ad, adStore, ownAd, refuseAd, showAd } from './ads';
import { categoryOf, purposes, type Vertical } from './categories';

/** How long a finished ad waits for its approval, in milliseconds. */
const REVIEW = 2500;

const maybeText = (most?: number) => optional(text(most));

/** What an ad has stays as it was where it is left out; an empty text takes it away. */
const texts = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, maybeText()])) as Record<Name, ReturnType<typeof maybeText>>;
/**
 * Unlike the texts, a list that is left out becomes an empty one, and so replaces what the ad had.
 */
const names = v.optional(list(requiredText(), 50), []);

const basics = {
  ...texts('country'),
  city: requiredText('Choose a city'),
  shortTitle: v.pipe(
    requiredText('Give your ad a title', LONG_TEXT),
    v.maxLength(120, 'A title can have 120 characters at most'),
  ),
  mainCategory: requiredText('Choose a category'),
  subCategory: requiredText('Choose a sub-category'),
};
const property = {
  ...basics,
  propertyType: v.picklist(purposes, 'Choose what the property is offered for'),
  ...texts('landlordAgent', 'lat', 'long'),
  location: optional(requiredText()),
};
/**
 * Has no propertyType, so checkCategory only accepts a category that has none either.
 */
const motors = { ...basics, ...texts('makemodel', 'trim', 'regional_specs', 'year', 'kilometers', 'bodytype') };
const offer = { ...texts('price', 'phoneNo', 'whatsapp'), description: maybeText(LONG_TEXT) };

type Basics = Pick<Ad, 'mainCategory' | 'subCategory'> & { propertyType?: string };

/**
 * The category must belong to the vertical, carry the same property type and contain the
 * subcategory. An unknown category fails the first test.
 */
function checkCategory(vertical: Vertical, { mainCategory, subCategory, propertyType }: Basics) {
  const category = categoryOf(mainCategory);
  const fits =
    category?.vertical === vertical &&
    category.propertytype === propertyType &&
    category.subcategories.some(({ _id }) => _id === subCategory);
  if (!fits) refuseAd(400, 'This category is not offered for this kind of ad');
}

/** The ad's photos, with those of this call behind them. */
function withPhotos({ world, files }: SignedCall, held: Ad['images']) {
  // The limit counts the photos of this call only, not those already held. All three checks come
  // before the upload is saved, so a refused call leaves no files behind.
  if (files.length > 5) refuseAd(400, 'You can only add up to 5 images.');
  if (!files.length && !held.length) refuseAd(400, 'An ad needs at least one photo');
  if (files.some(({ type }) => !type.startsWith('image/'))) refuseAd(415, 'Only photos can be added to an ad');
  // Numbering goes on from the last photo, not from the count: with 1 and 3 left after a deletion,
  // the next is 4, where the count would give 3 again.
  const last = held.at(-1)?.slNo ?? 0;
  const saved = files.length ? saveUploads(world, files) : [];
  // The slash put before the url has to come off again when the file is deleted.
  return [...held, ...saved.map(({ url }, index) => ({ _id: newId(), slNo: last + index + 1, image: `/${url}` }))];
}

function create(call: SignedCall, vertical: Vertical, fields: Basics) {
  checkCategory(vertical, fields);
  // The fixed values follow the spread, so no input can set owner or status. A refusal over the
  // photos is thrown while the object is being built, before the store sees it.
  const ad: Ad = {
    ...fields,
    _id: newId(),
    userid: call.me._id,
    add_post: vertical,
    status: 'draft',
    createdAt: new Date().toISOString(),
    viewsCount: 0,
    images: withPhotos(call, []),
  };
  // New ads go to the front of the store.
  adStore(call.world).unshift(ad);
  return ad;
}

/**
 * Ownership is checked first, then the kind, so the id of a car can't be used with a form for
 * homes.
 */
function ownOf({ world, me }: SignedCall, vertical: Vertical, adId: string) {
  const ad = ownAd(world, me, adId);
  return ad.add_post === vertical ? ad : refuseAd(400, 'This ad is of another kind');
}

function saveAgain(call: SignedCall, vertical: Vertical, fields: Basics & { _id: string }) {
  const ad = ownOf(call, vertical, fields._id);
  checkCategory(vertical, fields);
  // The photos are worked out before the assignment starts, so a refusal leaves the ad as it was.
  // The status isn't touched.
  return Object.assign(ad, fields, { images: withPhotos(call, ad.images) });
}

/** Every ad passes its review. One that is live stays so. */
function finish(ad: Ad, details: Partial<Ad> = {}) {
  if (ad.status === 'draft') {
    ad.status = 'active';
    // Only a draft gets here, so saving again during the wait starts no second timer. With unref
    // the timer doesn't keep the process running.
    setTimeout(() => (ad.status = 'live'), REVIEW).unref();
  }
  return Object.assign(ad, details);
}

/**
 * The first step answers under `ad`, the second under `data`.
 */
const answer = ({ world }: SignedCall, ad: Ad, as = 'ad') => ({ success: true, [as]: showAd(world, ad) });

export const routes: Routes = asMyself(
  {
    'POST /apis/property/addproperty': withInput(property, (call) =>
      answer(call, create(call, 'Property', call.input)),
    ),

    'POST /apis/property/updatestep1': withInput({ ...property, _id: id }, (call) =>
      answer(call, saveAgain(call, 'Property', call.input)),
    ),

    'POST /apis/property/updateproperty': withInput(
      {
        id,
        ...offer,
        ...texts('youtubeURL', 'size', 'bedrooms', 'bathrooms', 'readyDate', 'referenceID', 'location'),
        ...texts('closingFee', 'annualFee', 'buyerFee', 'sellerFee', 'maintenanceFee'),
        furnished: optional(v.boolean()),
        occupancyStatus: v.picklist(['Vacant', 'Occupied'], 'Say whether the property is vacant'),
        amenities: names,
      },
      (call) => {
        // The id is taken out so that it isn't written onto the ad beside `_id`.
        const { id: adId, ...details } = call.input;
        return answer(call, finish(ownOf(call, 'Property', adId), details), 'data');
      },
    ),

    'POST /apis/motors/addmotors': withInput(motors, (call) => answer(call, create(call, 'Motors', call.input))),

    'POST /apis/motors/updatestep1': withInput({ ...motors, _id: id }, (call) =>
      answer(call, saveAgain(call, 'Motors', call.input)),
    ),

    'POST /apis/motors/updatemotors': withInput(
      {
        id,
        ...offer,
        ...texts('youtubeURL', 'fueltype', 'externalcolor', 'interior_color', 'warranty', 'doors', 'location'),
        ...texts('transmission_types', 'seating_capacity', 'horosepower', 'steering_side'),
        technical_features: names,
        extras: names,
      },
      (call) => {
        const { id: adId, ...details } = call.input;
        return answer(call, finish(ownOf(call, 'Motors', adId), details), 'data');
      },
    ),

    'POST /apis/property/classifiedadd': withInput(
      {
        ...basics,
        ...offer,
        add_post: v.picklist(['classified', 'Furniture and Garden']),
        ...texts('contactoptions', 'optiontypes', 'location', 'age', 'usage', 'condition'),
      },
      (call) => answer(call, finish(create(call, call.input.add_post, call.input))),
    ),

    // The property form and the motors form spell the photo's id differently.
    'POST /apis/property/deleteimage/:id': withInput(texts('imageId', 'imageid'), ({ world, me, params, input }) => {
      const ad = ownAd(world, me, params.id);
      // An empty imageId falls through to the other spelling; with neither, no photo matches and
      // the answer is 404.
      const photo = ad.images.find(({ _id }) => _id === (input.imageId || input.imageid));
      if (!photo) refuseAd(404, 'This photo is no longer there');
      ad.images = ad.images.filter((one) => one !== photo);
      // Files are keyed without the leading slash. The last photo may go too, but then the first
      // step needs a new one.
      world.files.delete(photo.image.slice(1));
      return { success: true, message: 'Image deleted' };
    }),
  },
  'userid',
);
