import type { DeliveredAd } from '../adDelivery';
import { adKey, attachVideoAds, isVideoAd } from '../inStreamAds';
import type { DodovuPost } from '../records';

export type TimelineRow =
  | { type: 'post'; id: string; post: DodovuPost; inStreamAd: DeliveredAd | null }
  | { type: 'sponsor'; id: string; ad: DeliveredAd }
  | { type: 'friendlist'; id: string };

const PEOPLE_AFTER = 5;

export const holdsVideo = ({ media }: DodovuPost) => !!media?.some((medium) => medium.type === 'video' && medium.url);

/** The posts with what stands between them: each card ad after the post that its slot names, people to follow after the fifth. */
export function timelineRows(posts: DodovuPost[], ads: DeliveredAd[], finished: DeliveredAd[] = []): TimelineRow[] {
  return attachVideoAds(
    posts,
    ads.filter((ad) => !finished.includes(ad)),
    holdsVideo,
  ).flatMap(({ item: post, ad: inStreamAd }, index) => {
    const place = index + 1;
    const rows: TimelineRow[] = [{ type: 'post', id: post._id, post, inStreamAd }];
    const ad = ads.find(({ slot }) => slot === place);
    if (ad && !isVideoAd(ad)) rows.push({ type: 'sponsor', id: `sponsor-${place}-${adKey(ad)}`, ad });
    if (place === PEOPLE_AFTER) rows.push({ type: 'friendlist', id: 'friendlist' });
    return rows;
  });
}
