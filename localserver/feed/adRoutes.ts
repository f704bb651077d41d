import * as v from 'valibot';
import { id, integer, list, requiredText, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes } from '../core/request';
import { newId, type Person, roomState, userPreview, type World } from '../core/world';
import { spend } from '../pro/billing';
import { campaignsOf, creativeOf, hasBudgetLeft } from '../pro/campaigns';
import { type Ad, type Campaign, dayKey } from '../pro/model';
import { blocked } from '../profile/relations';

/** What a thousand showings cost, in hundredths. */
const PRICE = 1200;
/** Organic posts between two sponsored cards, and the most ads of one visit. */
const GAP = 5;
const MOST = 30;

interface Delivery {
  userId: string;
  campaign: Campaign;
  ad: Ad;
  events: Set<string>;
}

const deliveries = roomState(() => ({
  all: new Map<string, Delivery>(),
  /** Ads that somebody has hidden or reported: `person:ad`. */
  refused: new Set<string>(),
  /** How many ads somebody has got, so that others come next time. */
  turns: new Map<string, number>(),
}));

const isVideo = (ad: Ad) => ad.creativeType !== 'EXISTING_POST';

/** The ads that somebody can get now, beginning after the last ones he got. */
function pool(world: World, me: Person, placement: string, video: boolean) {
  const { refused, turns } = deliveries(world);
  const fitting = campaignsOf(world)
    .filter(
      (campaign) =>
        campaign.status === 'ACTIVE' &&
        hasBudgetLeft(campaign) &&
        campaign.owner !== me._id &&
        !blocked(world, me._id, campaign.owner) &&
        campaign.adSets.some((adSet) => adSet.placements.includes(placement)),
    )
    .flatMap((campaign) => campaign.ads.map((ad) => ({ campaign, ad })))
    .filter(
      ({ ad }) =>
        ad.status === 'APPROVED' &&
        isVideo(ad) === video &&
        !refused.has(`${me._id}:${ad._id}`) &&
        creativeOf(world, ad),
    );
  const kind = `${me._id}:${placement}:${video}`;
  return () => {
    const turn = turns.get(kind) ?? 0;
    turns.set(kind, turn + 1);
    return fitting.length ? fitting[turn % fitting.length] : undefined;
  };
}

function deliver(
  world: World,
  me: Person,
  found: { campaign: Campaign; ad: Ad } | undefined,
  slot: number,
  hostContentId?: string,
) {
  if (!found) return [];
  const { campaign, ad } = found;
  const deliveryId = newId();
  deliveries(world).all.set(deliveryId, { userId: me._id, campaign, ad, events: new Set() });
  const advertiser = world.person(campaign.owner)!;
  const { media, caption } = creativeOf(world, ad)!;
  return [
    {
      deliveryId,
      _id: ad._id,
      slot,
      hostContentId,
      creativeType: ad.creativeType,
      skipMode: ad.skipMode,
      media,
      thumbnail: media[0]?.thumbnail,
      advertiser: { ...userPreview(advertiser), verifiedBadge: advertiser.verifiedBadge },
      headline: ad.headline,
      // A post of words alone has nothing else to show.
      primaryText: media.length || caption === ad.headline ? ad.primaryText : caption,
      description: ad.description,
      cta: { type: ad.ctaType, destinationType: ad.destinationType, destinationValue: ad.destinationValue },
      whyThisAd: ad.whyThisAd,
    },
  ];
}

/** The page that ads are asked for; `content` names the items that can hold a video ad. */
const Page = v.message(
  v.object({
    content: list(v.nullable(v.object({ id: text() })), 500),
    organicCount: integer(0, 500),
    adsThisSession: v.nullish(v.number(), 0),
  }),
  'Say what is on the page',
);

const hostsIn = ({ content }: v.InferOutput<typeof Page>) =>
  content.flatMap((item, index) => (item?.id ? { id: item.id, slot: index + 1 } : []));

const AdEvent = v.object({
  deliveryId: id,
  eventType: requiredText(),
  viewableFraction: v.nullish(v.number(), 0),
  viewableMs: v.nullish(v.number(), 0),
});

export const routes: Routes = asMyself({
  'POST /apis/ads/v2/delivery/feed': withInput(Page, (call) => {
    const { world, me, input } = call;
    const hosts = hostsIn(call.input);
    if (call.input.adsThisSession >= MOST) return { ads: [] };
    const [nextCard, nextVideo] = [pool(world, me, 'FEED', false), pool(world, me, 'FEED', true)];
    const slots = Array.from(
      { length: Math.ceil(Math.max(0, input.organicCount - 2) / GAP) },
      (_, index) => 3 + index * GAP,
    );
    return {
      ads: [
        ...slots.flatMap((slot) => deliver(world, me, nextCard(), slot)),
        ...hosts.slice(0, 3).flatMap((host) => deliver(world, me, nextVideo(), host.slot, host.id)),
      ],
    };
  }),

  'POST /apis/ads/v2/delivery/reels': withInput(Page, (call) => {
    const hosts = hostsIn(call.input);
    if (call.input.adsThisSession >= MOST) return { ads: [] };
    const next = pool(call.world, call.me, 'REELS', true);
    return {
      ads: hosts
        .filter((_, index) => index % 4 === 2)
        .flatMap((host) => deliver(call.world, call.me, next(), host.slot, host.id)),
    };
  }),

  'GET /apis/ads/v2/delivery/:id/why': ({ world, me, params }) => {
    const delivery = deliveries(world).all.get(params.id);
    if (delivery?.userId !== me._id) return refuse(404, 'This ad is no longer there');
    const advertiser = world.person(delivery.campaign.owner)!;
    return {
      explanation:
        delivery.ad.whyThisAd ??
        `${advertiser.name} wants to reach people${me.city ? ` in ${me.city}` : ''} who are interested in ${advertiser.creatorProfile?.category?.toLowerCase() ?? 'similar posts'}.`,
    };
  },

  'POST /apis/ads/v2/events': withInput(
    { events: list(AdEvent, 40, 'Send up to 40 events at once') },
    ({ world, me, input }) => {
      const { all, refused } = deliveries(world);
      let accepted = 0;
      for (const { deliveryId, eventType, viewableFraction, viewableMs } of input.events) {
        const delivery = all.get(deliveryId);
        const unseen = eventType === 'AD_IMPRESSION' && !(viewableFraction >= 0.5 && viewableMs >= 1000);
        if (delivery?.userId !== me._id || delivery.events.has(eventType) || unseen) continue;
        delivery.events.add(eventType);
        accepted += 1;
        count(world, delivery.campaign, eventType);
        if (['AD_HIDE', 'AD_REPORT'].includes(eventType)) refused.add(`${me._id}:${delivery.ad._id}`);
      }
      return { success: true, accepted };
    },
  ),
});

function count(world: World, campaign: Campaign, eventType: string) {
  const { metrics, days } = campaign;
  if (eventType === 'AD_CLICK') metrics.clicks += 1;
  if (eventType === 'AD_VIDEO_START') metrics.videoStarts += 1;
  if (eventType === 'AD_VIDEO_COMPLETE') metrics.videoCompletes += 1;
  // Ads that were delivered before the budget ran out may still be seen.
  if (eventType !== 'AD_IMPRESSION' || !hasBudgetLeft(campaign)) return;
  if (days.at(-1)?.dayKey !== dayKey()) days.push({ dayKey: dayKey(), impressions: 0, spendMinor: 0 });
  const cost = Math.round(PRICE / 1000);
  spend(world, campaign.owner, cost);
  for (const figures of [metrics, days.at(-1)!]) {
    figures.impressions += 1;
    figures.spendMinor += cost;
  }
  metrics.reach += 1;
}
