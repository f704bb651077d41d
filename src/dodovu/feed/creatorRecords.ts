import * as v from 'valibot';
import { flag, group, id, maybe, maybeNumber, maybeText, number, rowsOf, text, typed } from '#/core/net/schemas';

export const CreatorAccount = v.object({
  professional: flag,
  verifiedBadge: flag,
  /** "personal", "creator" or "business". */
  accountType: v.fallback(v.pipe(v.string(), v.nonEmpty()), 'personal'),
  /** Kept after a switch back to personal: a profile shows it only while `professional`. */
  creatorProfile: group({ category: text, contactEmail: text, contactPhone: typed, website: text }),
});
export type CreatorAccount = v.InferOutput<typeof CreatorAccount>;
export type CreatorProfile = CreatorAccount['creatorProfile'];

const Figure = group({ value: number, changePercent: maybeNumber });

export const CreatorAnalytics = v.object({
  windowDays: maybeNumber,
  views: Figure,
  reach: Figure,
  impressions: Figure,
  posts: group({ published: number, lifetime: number }),
  engagement: group({ likes: number, comments: number, shares: number, saves: number, ratePercent: number }),
  lifetime: group({ views: number, impressions: number, likes: number }),
});
export type CreatorAnalytics = v.InferOutput<typeof CreatorAnalytics>;

const CreatorTopPost = v.object({ _id: id, title: text, postedAt: maybeText, views: number, engagement: number });
export type CreatorTopPost = v.InferOutput<typeof CreatorTopPost>;
export const CreatorTopPosts = v.object({ posts: rowsOf(CreatorTopPost) });

const VerificationRequest = v.object({
  fullName: text,
  knownAs: text,
  category: text,
  country: text,
  idDocumentType: text,
  referenceLinks: rowsOf(v.string()),
  notes: text,
  submittedAt: maybeText,
  reviewNote: maybeText,
});
export type VerificationRequest = v.InferOutput<typeof VerificationRequest>;

/** Loose: the lab checks `success`, `canApply` and `categories` as they came. */
export const VerificationStatus = v.looseObject({
  verified: flag,
  /** "none", "pending", "approved" or "rejected". */
  status: v.fallback(v.pipe(v.string(), v.nonEmpty()), 'none'),
  request: maybe(VerificationRequest),
});
export type VerificationStatus = v.InferOutput<typeof VerificationStatus>;
