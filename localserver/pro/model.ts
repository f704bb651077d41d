/*
 * Describes what advertising keeps: the billing account, and the campaign with its ad sets, ads
 * and daily figures. A campaign holds its ad sets and ads directly, so one object carries budget,
 * creative and results together. The functions at the end name a day by a text key and spread
 * totals over two weeks of such days, which is how today's spending can be looked up later.
 */
import { dice } from '../core/dice';
import { DAY } from '../core/time';

export const CURRENCY = 'AED';
export const SMALLEST_BUDGET = 500;
/**
 * Far below 2^53, up to which a number holds whole amounts exactly.
 */
export const LARGEST_AMOUNT = 1e10;

export interface Billing {
  /**
   * Without postpaid, this equals the sum of the transaction amounts, so change both together.
   */
  balanceMinor: number;
  /** Only of an account that pays afterwards. */
  postpaid?: { unbilledSpendMinor: number; billingThresholdMinor: number };
  /** Why the account can't advertise for now. */
  holdReason?: string;
  paymentMethod?: { brand: string; last4?: string };
  /** The newest first. */
  transactions: { _id: string; type: string; createdAt: string; amountMinor: number; currency: string }[];
}

export interface Day {
  dayKey: string;
  impressions: number;
  spendMinor: number;
}

export interface AdSet {
  _id: string;
  budgetType: 'DAILY' | 'LIFETIME';
  /**
   * Whether budget is left is decided by the two amounts and not by budgetType. A missing one
   * counts as 0, so an ad set with neither has nothing to spend.
   */
  dailyBudgetMinor?: number;
  lifetimeBudgetMinor?: number;
  startAt: string;
  /**
   * A campaign completes only when all its ad sets have an end that has passed; one without an end
   * keeps it going.
   */
  endAt?: string;
  placements: string[];
  [field: string]: unknown;
}

export interface Ad {
  _id: string;
  name: string;
  status: 'DRAFT' | 'PENDING_REVIEW' | 'APPROVED' | 'REJECTED';
  statusReason?: string;
  creativeType: 'EXISTING_POST' | 'EXISTING_REEL' | 'VIDEO';
  skipMode: 'SKIPPABLE' | 'NON_SKIPPABLE';
  existingContentId?: string;
  /**
   * Wins over existingContentId when both are set.
   */
  mediaPath?: string;
  headline?: string;
  primaryText?: string;
  description?: string;
  ctaType: string;
  destinationType: string;
  destinationValue: string;
  /** Why people see it, in the advertiser's words; otherwise the server explains. */
  whyThisAd?: string;
}

export interface Campaign {
  _id: string;
  owner: string;
  name: string;
  objective: string;
  status: 'DRAFT' | 'PENDING_REVIEW' | 'ACTIVE' | 'PAUSED' | 'COMPLETED' | 'REJECTED' | 'ARCHIVED' | 'BILLING_HOLD';
  statusReason?: string;
  adSets: AdSet[];
  ads: Ad[];
  metrics: {
    spendMinor: number;
    impressions: number;
    reach: number;
    clicks: number;
    videoStarts: number;
    videoCompletes: number;
  };
  /** The oldest first. */
  days: Day[];
  reviewHistory: { _id: string; decision: string; reasonCode?: string; explanation?: string; createdAt: string }[];
  /**
   * In milliseconds. A campaign pending review without it is not approved by waiting.
   */
  submittedAt?: number;
}

/**
 * The date in UTC, such as 2026-03-09, so a new day starts at midnight UTC and not at local
 * midnight.
 */
export const dayKey = (at = Date.now()) => new Date(at).toISOString().slice(0, 10);

/** Fourteen days that rise and fall like real ones. */
export function daysOf(impressions: number, spendMinor: number, seed: number): Day[] {
  const roll = dice(seed);
  const weights = Array.from({ length: 14 }, () => roll(0.5, 1.5));
  const sum = weights.reduce((all, weight) => all + weight, 0);
  // Index 0 is 13 days ago and index 13 is today. With weights adding up to 14, a weight of 1.5
  // gets 150 of 1400 impressions. Each day is rounded by itself, so the days may miss the total by
  // a little.
  return weights.map((weight, index) => ({
    dayKey: dayKey(Date.now() - (13 - index) * DAY),
    impressions: Math.round((impressions * weight) / sum),
    spendMinor: Math.round((spendMinor * weight) / sum),
  }));
}
