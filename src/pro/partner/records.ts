import * as v from 'valibot';
import { flag, group, id, maybeText, number, rowsOf, text } from '#/core/net/schemas';

const PartnerPayout = v.object({ _id: id, amountMinor: number, status: text, createdAt: text, note: maybeText });
export type PartnerPayout = v.InferOutput<typeof PartnerPayout>;

const PartnerAccount = v.object({
  /** "NOT_APPLIED", "PENDING", "APPROVED", "REJECTED" or "SUSPENDED". */
  status: text,
  reviewNote: maybeText,
  currency: maybeText,
  availableMinor: number,
  pendingMinor: number,
  /** Set aside for payouts that were requested. */
  heldMinor: number,
  paidMinor: number,
  earnedMinor: number,
  /** The part of what is pending that advertisers haven't paid yet. */
  uncollectedMinor: number,
  adsEnabled: flag,
  destination: group({ accountName: text, iban: text }),
  payouts: rowsOf(PartnerPayout),
});
export type BankAccount = v.InferOutput<typeof PartnerAccount>['destination'];

export const PartnerSummary = v.object({
  partner: PartnerAccount,
  rules: v.object({ termsVersion: text, settlementDays: number, minimumPayoutMinor: number }),
  eligibility: v.object({ publicVideoCount: number, eligible: flag }),
});
export type PartnerSummary = v.InferOutput<typeof PartnerSummary>;

export interface PartnerApplication {
  legalName: string;
  country: string;
  adultConfirmed: boolean;
  rightsConfirmed: boolean;
  termsVersion: string;
}
