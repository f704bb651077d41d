import * as v from 'valibot';
import { flag, id, maybe, maybeText, number, rowsOf, text } from '#/core/net/schemas';
import { type DodovuPost, Person, personName } from '#/dodovu/feed/records';

const GroupVisibility = v.fallback(v.picklist(['public', 'private', 'secret']), 'public');
export type GroupVisibility = v.InferOutput<typeof GroupVisibility>;

export const GroupRole = v.picklist(['owner', 'admin', 'moderator', 'member']);
export type GroupRole = v.InferOutput<typeof GroupRole>;

export const GroupMembershipStatus = v.picklist(['active', 'pending', 'invited']);
export type GroupMembershipStatus = v.InferOutput<typeof GroupMembershipStatus>;

const postPolicy = v.fallback(v.picklist(['anyone', 'approval', 'admins']), 'anyone');

/** A part of an answer whose fields all have defaults: a missing part is read as an empty one. */
const part = <Entries extends v.ObjectEntries>(entries: Entries) =>
  v.pipe(v.optional(v.fallback(v.record(v.string(), v.unknown()), {}), {}), v.object(entries));

export const GroupSettings = part({
  postPolicy,
  /** Of a public group: a private one always approves. */
  approveMembers: flag,
  membersCanInvite: v.fallback(v.boolean(), true),
  requireRulesAccept: flag,
  joinQuestion: text,
});
export type GroupSettings = v.InferOutput<typeof GroupSettings>;

const GroupRule = v.object({ _id: id, title: text, description: text });
export type GroupRule = v.InferOutput<typeof GroupRule>;

export const DodovuGroup = v.object({
  _id: id,
  name: text,
  description: text,
  category: maybeText,
  visibility: GroupVisibility,
  coverImage: maybeText,
  logo: maybeText,
  memberCount: number,
  memberPreview: rowsOf(v.object({ _id: id, image: maybeText, role: maybe(GroupRole) })),
  createdAt: text,
  lastActivityAt: text,
  /** Requests to join that wait for staff. */
  pendingCount: number,
  /** Lists carry only the number of the rules. */
  rulesCount: number,
  rules: rowsOf(GroupRule),
  joinQuestion: text,
  postPolicy,
  membersCanInvite: flag,
  settings: GroupSettings,
  myRole: maybe(GroupRole),
  myStatus: maybe(GroupMembershipStatus),
  isMember: flag,
  /** The discussion, the members and the events. */
  canView: flag,
  canPost: flag,
  mustAcceptRules: flag,
});
export type DodovuGroup = v.InferOutput<typeof DodovuGroup>;

export const GroupMember = v.object({
  _id: id,
  user: Person,
  role: v.fallback(GroupRole, 'member'),
  joinedAt: text,
});
export type GroupMember = v.InferOutput<typeof GroupMember>;

export const GroupJoinRequest = v.object({ _id: id, user: Person, note: maybeText, requestedAt: text });
export type GroupJoinRequest = v.InferOutput<typeof GroupJoinRequest>;

/** Missing for a deleted account. */
const formerPerson = maybe(Person);

export const GroupBan = v.object({ user: formerPerson, reason: maybeText });
export type GroupBan = v.InferOutput<typeof GroupBan>;

export interface GroupPost extends DodovuPost {
  /** Featured: it stands at the top of the discussion. */
  groupPinned?: boolean;
  authorRole?: GroupRole;
}

const RsvpStatus = v.picklist(['going', 'interested', 'not_going']);
export type RsvpStatus = v.InferOutput<typeof RsvpStatus>;

const time = v.pipe(
  v.string(),
  v.check((sent) => !Number.isNaN(Date.parse(sent))),
);

/** Loose: an edited event is sent back whole. */
export const GroupEvent = v.looseObject({
  _id: id,
  title: text,
  description: text,
  location: text,
  link: text,
  isOnline: flag,
  startsAt: time,
  endsAt: v.fallback(v.nullable(time), null),
  goingCount: number,
  interestedCount: number,
  status: maybeText,
  myRsvp: maybe(RsvpStatus),
});
export type GroupEvent = v.InferOutput<typeof GroupEvent>;

export const GroupInsights = v.object({
  windowDays: number,
  members: maybe(
    v.object({
      total: number,
      net: number,
      joined: part({ value: number, change: number }),
      /** A percentage. */
      activeShare: number,
      pendingRequests: number,
    }),
  ),
  posts: part({ value: number, change: number, pendingReview: number }),
  engagement: part({ perPost: number }),
});
export type GroupInsights = v.InferOutput<typeof GroupInsights>;

export const GrowthDay = v.object({ date: text, joined: number, left: number, total: number });
export type GrowthDay = v.InferOutput<typeof GrowthDay>;

export const Contributor = v.object({ user: formerPerson, posts: number, likes: number });
export type Contributor = v.InferOutput<typeof Contributor>;

export const TopPost = v.object({
  _id: id,
  caption: text,
  userInfo: maybe(v.object({ name: personName })),
  score: number,
});
export type TopPost = v.InferOutput<typeof TopPost>;

/** `chat` is handed to the messenger whole. */
export const CommunityChat = v.object({ chat: v.looseObject({ _id: id }), conversationId: id });
