import { pageOf, refuse } from '../core/request';
import { HOUR } from '../core/time';
import { type Person, roomState, userPreview, type World } from '../core/world';
import type { Vertical } from './categories';
import { seedAds } from './seed/seedAds';

export interface AdImage {
  _id: string;
  /** Counts from 1 within its ad. */
  slNo: number;
  /** With a leading "/". */
  image: string;
}

/** An ad of any vertical, under the names that the forms send. What was typed may be kept as a text or a number. */
export interface Ad {
  _id: string;
  userid: string;
  add_post: Vertical;
  /** "active" is finished, but not yet public. */
  status: 'draft' | 'active' | 'live';
  createdAt: string;
  viewsCount: number;
  images: AdImage[];
  mainCategory: string;
  subCategory: string;
  shortTitle?: string;
  description?: string;
  price?: number | string;
  currency?: string;
  country?: string;
  city?: string;
  location?: string;
  lat?: number | string;
  long?: number | string;
  phoneNo?: string;
  whatsapp?: string;
  /** The fields of its vertical. */
  [field: string]: unknown;
}

/** The ads of all verticals, the newest first: a new one goes in with `unshift`. */
export const adStore = roomState((world): Ad[] => seedAds(world));

/** The ads of an account that was closed or paused go with it. */
const isPublic = (world: World, ad: Ad) => ad.status === 'live' && !world.person(ad.userid)?.hidden;

/** What the public may see, of the given verticals or of all. */
export const liveAds = (world: World, ...verticals: Vertical[]) =>
  adStore(world).filter((ad) => isPublic(world, ad) && (!verticals.length || verticals.includes(ad.add_post)));

/** The forms read a refusal's words as `error`. */
export function refuseAd(status: number, error: string): never {
  return refuse(status, error, { error });
}

const GONE = 'This ad is no longer available';

/** An ad that is live, or the viewer's own. */
export const visibleAd = (world: World, me: Person, id: unknown) =>
  adStore(world).find((ad) => ad._id === id && (isPublic(world, ad) || ad.userid === me._id)) ?? refuseAd(404, GONE);

/** An ad that the caller may change. */
export function ownAd(world: World, me: Person, id: unknown) {
  const ad = adStore(world).find((one) => one._id === id) ?? refuseAd(404, GONE);
  return ad.userid === me._id ? ad : refuseAd(403, 'Only its owner can change an ad');
}

/** The day that it is in the Emirates at that time: their midnight is still the day before in UTC. */
function readyBy(date: unknown) {
  const time = Date.parse(String(date));
  return time ? new Date(time + 4 * HOUR).toISOString().slice(0, 10) : undefined;
}

/** An ad as every answer holds it: with its seller, and with three facts under the names that the ad page reads. */
export function showAd(world: World, ad: Ad) {
  const seller = world.person(ad.userid);
  return {
    ...ad,
    userinfo: seller && userPreview(seller),
    isFurnished: ad.furnished,
    readyByDate: readyBy(ad.readyDate),
    propertyReference: ad.referenceID,
  };
}

/** The page of these ads that is asked for, as lists answer it. */
export function adsPage(world: World, ads: Ad[], query: Record<string, string>) {
  const { rows, ...page } = pageOf(ads, query, 10);
  return { users: rows.map((ad) => showAd(world, ad)), ...page };
}

/** For tests and seeds: the ad whose title holds these words. */
export const adTitled = (world: World, words: string) => adStore(world).find((ad) => ad.shortTitle?.includes(words))!;
