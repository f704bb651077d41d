import * as v from 'valibot';
import { flag, id, maybe, maybeText, number, text, typed } from '#/core/net/schemas';
import { personName } from '#/dodovu/feed/records';

/** One person in any list of people. The last three come only where the list says how the viewer stands to them. */
export const PersonSummary = v.object({
  _id: id,
  name: personName,
  image: maybeText,
  verifiedBadge: flag,
  bio: text,
  isFollowing: flag,
  requested: flag,
  isSelf: flag,
});
export type PersonSummary = v.InferOutput<typeof PersonSummary>;

/** What a business or a creator says about itself. */
export const Professional = v.object({
  accountType: maybeText,
  creatorProfile: maybe(v.object({ category: text, contactEmail: text, contactPhone: typed, website: text })),
});
export type Professional = v.InferOutput<typeof Professional>;

/** Somebody's profile. E-mail address, number, coins and addresses come only with the viewer's own. */
export const ProfileRecord = v.object({
  ...Professional.entries,
  _id: id,
  name: text,
  email: text,
  mobileno: typed,
  bio: text,
  image: text,
  verifiedBadge: flag,
  followersCount: number,
  followingCount: number,
  reelsCount: number,
  coins: number,
  gender: text,
  nationality: text,
  /** When the account was made. */
  enteredby: text,
  address: maybe(v.array(v.unknown())),
});
export type ProfileRecord = v.InferOutput<typeof ProfileRecord>;
