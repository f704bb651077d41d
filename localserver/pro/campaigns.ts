import { newId, type Person, roomState, type World } from '../core/world';
import type { Medium } from '../feed/model';
import { posts } from '../feed/posts';
import { type Ad, DAY } from './model';
import { seedCampaigns } from './seed';

export const CURRENCY = 'AED';
const REVIEW_TIME = 3000;
export const SMALLEST_BUDGET = 500;
export const LARGEST_AMOUNT = 1e10;

interface Billing {
  balanceMinor: number;
  paymentMethod?: { brand: string; last4: string };
  transactions: { _id: string; type: string; createdAt: string; amountMinor: number; currency: string }[];
}

export const advertising = roomState((world) => {
  const [owner] = world.people;
  const booked = (
    [
      ['SPEND', -1840, 1],
      ['SPEND', -2200, 2],
      ['FUND', 10_000, 3],
      ['REFUND', 500, 9],
      ['SPEND', -3960, 12],
      ['FUND', 5000, 20],
    ] as const
  ).map(([type, amountMinor, days]) => ({
    _id: newId(),
    type,
    amountMinor,
    currency: CURRENCY,
    createdAt: new Date(Date.now() - days * DAY).toISOString(),
  }));
  return {
    campaigns: seedCampaigns(world, posts(world).all),
    billing: new Map<string, Billing>([
      [owner._id, { balanceMinor: 7500, paymentMethod: { brand: 'visa', last4: '4242' }, transactions: booked }],
    ]),
    /** Payments that were begun, by id. */
    payments: new Map<string, { userId: string; amountMinor: number }>(),
  };
});

export function billingOf(world: World, { _id }: Person) {
  const { billing } = advertising(world);
  const known = billing.get(_id) ?? { balanceMinor: 0, transactions: [] };
  billing.set(_id, known);
  return known;
}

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
