import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { maybe, maybeNumber, maybeText, rowsOf, text } from '#/core/net/schemas';
import { currentUserId, onUserChange } from '#/core/session/storedUser';
import { device } from '#/platform/device';
import { mediaAddress } from './post/mediaAddress';
import { personName } from './records';

/** An ad that the server chose for one place. */
const DeliveredAd = v.object({
  /** Names this one showing; without it nothing is reported. */
  deliveryId: v.nullish(v.string()),
  _id: maybeText,
  /** The place among the posts around it, from 1. */
  slot: maybeNumber,
  /** The one video that a video ad may interrupt; any when it is missing. */
  hostContentId: maybeText,
  creativeType: maybeText,
  skipMode: maybeText,
  media: maybe(rowsOf(v.union([v.string(), v.object({ url: maybeText, uri: maybeText })]))),
  thumbnail: maybeText,
  advertiser: maybe(
    v.object({ _id: maybeText, name: maybe(personName), image: maybeText, verifiedBadge: maybe(v.boolean()) }),
  ),
  headline: maybeText,
  primaryText: maybeText,
  description: maybeText,
  cta: maybe(v.object({ type: maybeText, destinationType: maybeText, destinationValue: maybeText })),
  whyThisAd: maybeText,
});
export type DeliveredAd = v.InferOutput<typeof DeliveredAd>;

interface Page {
  /** How many posts, reels or videos the ads go with. */
  organicCount: number;
  /** How many ads this visit has brought already. */
  adsThisSession?: number;
  /** The items in order; null for one that can't hold a video ad. */
  content?: ({ id: string; type: 'POST' | 'REEL' | 'VIDEO' } | null)[];
}

async function fetchAds(
  surface: 'feed' | 'reels',
  { organicCount, adsThisSession = 0, content = [] }: Page,
): Promise<DeliveredAd[]> {
  const body = { organicCount, adsThisSession, content, platform: device.platform };
  const answer = await apiClient.post(apiPath`/apis/ads/v2/delivery/${surface}`, body).catch(() => undefined);
  return v.parse(maybe(v.object({ ads: rowsOf(DeliveredAd) })), answer?.data)?.ads ?? [];
}

/** Ads for a page of posts or long videos; none when that fails. */
export const fetchFeedAds = (page: Page) => fetchAds('feed', page);

/** Ads for a page of reels; none when that fails. */
export const fetchReelAds = (page: Page) => fetchAds('reels', page);

/** Why the viewer got this ad, in the server's words. */
export async function whyThisAd(deliveryId: string) {
  const { data } = await apiClient.get(apiPath`/apis/ads/v2/delivery/${deliveryId}/why`);
  return v.parse(v.object({ explanation: text }), data).explanation;
}

/** What the button of an ad says, in the order in which advertisers choose. */
export const CTA_LABEL = {
  LEARN_MORE: 'Learn more',
  SHOP_NOW: 'Shop now',
  WATCH_MORE: 'Watch more',
  SIGN_UP: 'Sign up',
  DOWNLOAD: 'Download',
  VIEW_PROFILE: 'View profile',
  SEND_MESSAGE: 'Send message',
} as const;

export const ctaLabel = ({ cta }: DeliveredAd) =>
  CTA_LABEL[cta?.type as keyof typeof CTA_LABEL] ?? CTA_LABEL.LEARN_MORE;

type AdDestination =
  | { name: 'UserProfile'; params: { userid: string } }
  | { name: 'PostDetail'; params: { postId: string } }
  | { url: string };

/** Where a press on the ad leads. */
export function adDestination(ad?: DeliveredAd | null): AdDestination | undefined {
  const { destinationType, destinationValue: value } = ad?.cta ?? {};
  if (!value) return undefined;
  switch (destinationType) {
    case 'INTERNAL_PROFILE':
      return { name: 'UserProfile', params: { userid: value } };
    case 'INTERNAL_POST':
    case 'INTERNAL_REEL':
      return { name: 'PostDetail', params: { postId: value } };
    case 'EXTERNAL_URL':
      return { url: value };
  }
}

export const adMedia = (reference: unknown) => mediaAddress(reference) ?? undefined;

interface AdEvent {
  deliveryId: string;
  eventType: string;
  timestamp: string;
  viewableFraction?: number;
  viewableMs?: number;
}

let queue: AdEvent[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

onUserChange(() => {
  queue = [];
});

/** Sends what has gathered. Events that can't be sent are lost: nobody waits for them. */
export async function flushAdEvents() {
  clearTimeout(timer);
  timer = undefined;
  const events = queue.splice(0, 40);
  if (events.length && (await currentUserId()))
    await apiClient.post('/apis/ads/v2/events', { events }).catch(() => undefined);
}

/** Notes what the viewer did with an ad. Goes out with others: 20 at a time, or after 4 seconds. */
export function trackAdEvent(
  deliveryId: DeliveredAd['deliveryId'],
  eventType: string,
  more?: Pick<AdEvent, 'viewableFraction' | 'viewableMs'>,
) {
  if (!deliveryId || !eventType) return;
  queue.push({ deliveryId, eventType, timestamp: new Date().toISOString(), ...more });
  if (queue.length >= 20) void flushAdEvents();
  else timer ??= setTimeout(flushAdEvents, 4000);
}

/** How much of an ad has to be on screen, and for how long, to count as seen. */
export const VIEWABILITY = { fraction: 0.5, ms: 1000 };

const seen = new Set<string>();

/** Counts an ad as seen, once per delivery. True when this report was the one that counted. */
export function reportImpression(deliveryId: DeliveredAd['deliveryId'], { fraction = 1, ms = 1000 } = {}) {
  if (!deliveryId || seen.has(deliveryId) || fraction < VIEWABILITY.fraction || ms < VIEWABILITY.ms) return false;
  seen.add(deliveryId);
  trackAdEvent(deliveryId, 'AD_IMPRESSION', { viewableFraction: fraction, viewableMs: ms });
  return true;
}

export const resetImpressionGuard = () => seen.clear();

/** At which second of an ad's video each of them is reached. */
const milestones: [name: string, second: (duration: number) => number][] = [
  ['AD_VIDEO_START', () => 0],
  ['AD_VIDEO_2S', () => 2],
  ['AD_VIDEO_3S', () => 3],
  ['AD_VIDEO_25', (duration) => 0.25 * duration],
  ['AD_VIDEO_50', (duration) => 0.5 * duration],
  ['AD_VIDEO_75', (duration) => 0.75 * duration],
  ['AD_VIDEO_95', (duration) => 0.95 * duration],
  ['AD_VIDEO_COMPLETE', (duration) => 0.99 * duration],
];

const passed = new Set<string>();

/** Notes how far an ad's video was played: each milestone once per delivery. */
export function reportVideoProgress(
  deliveryId: DeliveredAd['deliveryId'],
  { currentTime, duration }: { currentTime: number; duration: number },
) {
  if (!deliveryId || !(duration > 0)) return;
  for (const [name, second] of milestones) {
    const mark = `${deliveryId}:${name}`;
    if (currentTime < second(duration) || passed.has(mark)) continue;
    passed.add(mark);
    trackAdEvent(deliveryId, name);
  }
}
