import { newId, roomState, type World } from '../core/world';
import type { Medium, Post } from '../feed/model';
import { posts } from '../feed/posts';
import { type Ad, type Campaign, dayKey } from './model';
import { seedCampaigns } from './seed';

const REVIEW_TIME = 3000;

export const advertising = roomState((world) => ({ campaigns: seedCampaigns(world, posts(world).all) }));

/** All campaigns. On the way, those that have waited long enough are approved, and those past their end finish. */
export function campaignsOf(world: World) {
  const { campaigns } = advertising(world);
  for (const campaign of campaigns) {
    const over = campaign.adSets.every(({ endAt }) => endAt && Date.parse(endAt) <= Date.now());
    if (over && ['ACTIVE', 'PAUSED'].includes(campaign.status)) campaign.status = 'COMPLETED';
    if (
      campaign.status !== 'PENDING_REVIEW' ||
      !campaign.submittedAt ||
      campaign.submittedAt + REVIEW_TIME > Date.now()
    )
      continue;
    campaign.status = 'ACTIVE';
    for (const ad of campaign.ads) if (ad.status === 'PENDING_REVIEW') ad.status = 'APPROVED';
    campaign.reviewHistory.unshift({ _id: newId(), decision: 'APPROVED', createdAt: new Date().toISOString() });
  }
  return campaigns;
}

/** An ad shows a post to strangers, so it has to be one that everybody may see. */
export const isPromotable = ({ kind, draft, audience, original, group }: Post) =>
  kind !== 'Story' && !draft && !audience && !original && !group;

/** What an ad shows: the uploaded file, or the promoted post for as long as it is there and public. */
export function creativeOf(world: World, ad: Ad): { media: Medium[]; caption?: string } | undefined {
  if (ad.mediaPath) return { media: [{ type: 'video', url: ad.mediaPath }] };
  return posts(world).all.find((post) => post._id === ad.existingContentId && isPromotable(post));
}

export const spentToday = ({ days }: Campaign) => days.find((day) => day.dayKey === dayKey())?.spendMinor ?? 0;

export const hasBudgetLeft = (campaign: Campaign) =>
  campaign.adSets.some(
    ({ dailyBudgetMinor = 0, lifetimeBudgetMinor = 0 }) =>
      spentToday(campaign) < dailyBudgetMinor || campaign.metrics.spendMinor < lifetimeBudgetMinor,
  );
