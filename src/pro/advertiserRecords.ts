import * as v from 'valibot';
import { flag, group, id, maybe, maybeNumber, maybeText, number, rowsOf, text } from '#/core/net/schemas';

// Amounts are whole numbers of hundredths of the currency.

export const currency = v.fallback(v.pipe(v.string(), v.nonEmpty()), 'AED');
const texts = rowsOf(v.string());

/** Who has never advertised may have none. */
export const AdAccount = v.object({ adAccount: group({ owner: text, currency }) });
export type AdAccount = v.InferOutput<typeof AdAccount>;

export const PromotableContent = v.object({
  _id: id,
  /** "REEL", or else a post. */
  type: text,
  caption: text,
  media: rowsOf(
    v.union([v.string(), v.object({ url: maybeText, uri: maybeText, type: maybeText, thumbnail: maybeText })]),
  ),
  views: number,
});
export type PromotableContent = v.InferOutput<typeof PromotableContent>;

export const ReachEstimate = v.object({
  audienceSize: number,
  /** Missing where the server knows too little: then there is a greatest number for the budget. */
  estimatedImpressionsPerDay: maybe(v.object({ low: number, high: number })),
  maximumImpressionsForBudget: number,
  cpmMinor: number,
  disclaimer: text,
});
export type ReachEstimate = v.InferOutput<typeof ReachEstimate>;

const counts = { spendMinor: number, impressions: number, reach: number, clicks: number, videoStarts: number };

export const AdCampaign = v.object({
  _id: id,
  name: text,
  objective: text,
  status: text,
  statusReason: maybeText,
  metrics: group({ ...counts, videoCompletes: number }),
});
export type AdCampaign = v.InferOutput<typeof AdCampaign>;

export const AdSet = v.object({
  budgetType: text,
  dailyBudgetMinor: number,
  lifetimeBudgetMinor: number,
  amountSpentMinor: number,
  dailySpentMinor: number,
  startAt: maybeText,
  endAt: maybeText,
  placements: texts,
  audienceMode: text,
  audienceSpec: group({ cities: texts, interests: texts, minAge: maybeNumber, maxAge: maybeNumber }),
});
export type AdSet = v.InferOutput<typeof AdSet>;

const CampaignAd = v.object({
  _id: id,
  name: text,
  status: text,
  statusReason: maybeText,
  creative: group({ headline: text, contentSnapshot: group({ caption: text }) }),
});

export const CampaignOverview = v.object({
  campaign: v.object({ name: text, status: text, statusReason: maybeText }),
  currency,
  adSets: rowsOf(AdSet),
  ads: rowsOf(CampaignAd),
  placements: rowsOf(v.object({ placement: text, impressions: number, spendMinor: number })),
  reviewHistory: rowsOf(v.object({ decision: text, reasonCode: maybeText, explanation: maybeText, createdAt: text })),
});
export type CampaignOverview = v.InferOutput<typeof CampaignOverview>;

export const CampaignMetrics = v.object({
  totals: group({ ...counts, frequency: number, ctr: number, cpmMinor: number, completionRate: number }),
  daily: rowsOf(v.object({ dayKey: text, impressions: number, spendMinor: number })),
});
export type CampaignMetrics = v.InferOutput<typeof CampaignMetrics>;

export const AdBilling = v.object({
  /** "POSTPAID", or a balance paid in advance. */
  billingModel: text,
  balanceMinor: number,
  unbilledSpendMinor: number,
  billingThresholdMinor: number,
  lifetimeSpentMinor: number,
  currency: maybeText,
  accountStatus: text,
  statusReason: maybeText,
  paymentMethod: maybe(v.object({ brand: text, last4: text })),
  providerAvailable: flag,
});
export type AdBilling = v.InferOutput<typeof AdBilling>;

export const BillingTransaction = v.object({
  _id: id,
  type: text,
  createdAt: text,
  /** Below zero: money that left. */
  amountMinor: number,
  /** The summary's where it is missing. */
  currency: maybeText,
});
export type BillingTransaction = v.InferOutput<typeof BillingTransaction>;
