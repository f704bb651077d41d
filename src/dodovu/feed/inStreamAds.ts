import { useEffect, useEffectEvent, useState } from 'react';
import { create } from 'zustand';
import { clock } from '#/core/clock';
import type { DeliveredAd } from './adDelivery';

/** Seconds of content before a break. */
const BREAK_AT = 3;
/** Seconds of an ad before it may be skipped. */
const SKIP_AT = 5;

export const isVideoAd = (ad: Pick<DeliveredAd, 'creativeType'>) =>
  ad.creativeType === 'VIDEO' || ad.creativeType === 'EXISTING_REEL';

/** Gives each video ad to the first free item from its place on that can hold it. Every item comes back, with its ad or none. */
export function attachVideoAds<Item extends { _id: string }>(
  items: Item[],
  ads: DeliveredAd[],
  canHold: (item: Item) => boolean,
) {
  const rows = items.map((item) => ({ item, ad: null as DeliveredAd | null }));
  for (const ad of ads.filter(isVideoAd)) {
    const from = Math.max(0, (ad.slot || 1) - 1);
    const host = rows.find(
      ({ item, ad: taken }, index) =>
        index >= from && !taken && canHold(item) && (!ad.hostContentId || String(item._id) === ad.hostContentId),
    );
    if (host) host.ad = ad;
  }
  return rows;
}

/** What tells one showing of an ad from another. */
export function adKey(ad?: DeliveredAd | null) {
  const media = ad?.media?.[0];
  return ad?.deliveryId || ad?._id || (typeof media === 'string' ? media : media?.url || media?.uri) || undefined;
}

/** Deliveries whose break has ended somewhere: they interrupt nothing any more. The oldest are forgotten. */
const useFinishedAds = create<{ keys: string[] }>(() => ({ keys: [] }));

/**
 * Decides when an ad interrupts a video: one of these per video, for as long as that is on screen. A break that has begun
 * stays with its video to the end, even when the list around it gives the ad to another.
 */
export function useInStreamAd(
  attached: DeliveredAd | null | undefined,
  /** The video is playing on screen. */
  active: boolean,
  onAdFinished?: (ad: DeliveredAd) => void,
  /** Hears whether a break covers the playing video. */
  onAdBreakChange?: (covered: boolean) => void,
) {
  const [begun, setBegun] = useState<DeliveredAd>();
  const [finishedHere, setFinishedHere] = useState<string[]>([]);
  const finishedAnywhere = useFinishedAds(({ keys }) => keys);

  const isOver = (one?: DeliveredAd | null) => {
    const key = adKey(one);
    return !key || finishedHere.includes(key) || finishedAnywhere.includes(key);
  };
  const visible = !isOver(begun);
  const ad = visible ? begun : attached;

  const tell = useEffectEvent((covered: boolean) => onAdBreakChange?.(covered));
  const covered = active && visible;
  useEffect(() => {
    tell(covered);
    return () => {
      if (covered) tell(false);
    };
  }, [covered]);

  return {
    /** The break is on. */
    visible,
    /** Whose break it is, or will be. */
    ad,
    onContentProgress(seconds: number) {
      if (active && ad && !isOver(ad) && seconds >= BREAK_AT) setBegun(ad);
    },
    finish() {
      const key = adKey(ad);
      if (!ad || !key || finishedHere.includes(key)) return;
      setFinishedHere([...finishedHere, key]);
      if (ad.deliveryId) useFinishedAds.setState(({ keys }) => ({ keys: [...keys, key].slice(-500) }));
      setBegun(undefined);
      onAdFinished?.(ad);
    },
  };
}

/** Whether an ad may be skipped after so many watched seconds, and how many are left. */
export function adPlayback(ad: DeliveredAd, watched: number) {
  const canSkip = isVideoAd(ad) && ad.skipMode !== 'NON_SKIPPABLE' && watched >= SKIP_AT;
  return { canSkip, remaining: Math.max(0, Math.ceil(SKIP_AT - watched)) };
}

/** "0:07"; nothing while the length isn't known. */
export function adTimeLeft(duration: number, position = 0) {
  if (!Number.isFinite(duration) || duration <= 0) return undefined;
  return clock(Math.ceil(duration - Math.max(0, position)));
}
