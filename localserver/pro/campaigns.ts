import { newId, roomState, type World } from '../core/world';
import type { Medium } from '../feed/model';
import { posts } from '../feed/posts';
import type { Ad } from './model';
import { seedCampaigns } from './seed';

const REVIEW_TIME = 3000;

export const advertising = roomState((world) => ({ campaigns: seedCampaigns(world, posts(world).all) }));

/** All campaigns. Those that have waited long enough for their review are approved on the way. */
export function campaignsOf(world: World) {
  const { campaigns } = advertising(world);
  for (const campaign of campaigns) {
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

/** Where the creative's pictures come from: the promoted post, or the uploaded file. */
export const creativeOf = (world: World, ad: Ad): { media: Medium[]; caption?: string } => {
  const content = posts(world).all.find((post) => post._id === ad.existingContentId);
  return content
    ? { media: content.media, caption: content.caption }
    : { media: ad.mediaPath ? [{ type: 'video', url: ad.mediaPath }] : [] };
};
