/*
 * Decides whether and how a person hears of something that happened. The table of kinds links each
 * type to a preference and a text; notify checks that preference, stores the row, tells open
 * connections and sends a push. Preferences are kept as differences from the defaults and merged
 * at each reading. Stored rows hold the actor's id, and rowOf turns it into a name and picture
 * when the row is sent.
 */
import { push } from '../core/push';
import { newId, roomState, type World } from '../core/world';

/** By type: the preference that switches it off, and what a push says about it. */
export const kinds: Record<string, [preference: string, text: string]> = {
  like: ['likes', 'liked your post.'],
  comment: ['comments', 'commented on your post.'],
  comment_like: ['commentLikes', 'liked your comment.'],
  reply: ['replies', 'replied to your comment.'],
  follow: ['follows', 'started following you.'],
  mention: ['mentions', 'mentioned you.'],
  mention_post: ['mentions', 'mentioned you in a post.'],
  mention_comment: ['mentions', 'mentioned you in a comment.'],
  mention_story: ['mentions', 'mentioned you in a story.'],
  tag: ['tags', 'tagged you.'],
  share: ['shares', 'shared your post.'],
  story_view: ['storyViews', 'viewed your story.'],
  story_response: ['messages', 'responded to your story.'],
  subscription: ['subscriptions', 'subscribed to you.'],
  gift: ['live', 'sent you a gift.'],
  post_gift: ['live', 'sent you a gift.'],
  live: ['live', 'went live.'],
  live_started: ['live', 'is live now. Tap to watch.'],
  live_watch_invite: ['live', 'invited you to watch their live.'],
  live_request: ['live', 'sent you a live request.'],
  live_invite: ['live', 'invited you to join a live stream.'],
  live_gift: ['live', 'sent you a gift during your live stream.'],
  message: ['messages', 'sent you a message.'],
  call_incoming: ['messages', 'called you.'],
  call_missed: ['messages', 'tried to call you.'],
  page_post: ['pages', 'shared a new post.'],
  group_request: ['groups', 'requested to join your group.'],
  group_approved: ['groups', 'approved your group request.'],
  group_invite: ['groups', 'invited you to a group.'],
  group_post: ['groups', 'Group post'],
  group_role: ['groups', 'Group role'],
  group_event: ['groups', 'Group event'],
  login_alert: ['security', 'New sign-in to your account'],
  report_update: ['security', 'Update on your report'],
  content_removed: ['security', 'Your content was removed'],
  ad_submitted: ['', 'Ad sent for review'],
  ad_approved: ['', 'Ad approved'],
  ad_rejected: ['', 'Ad not approved'],
  ad_changes_requested: ['', 'Changes needed'],
  campaign_started: ['', 'Campaign started'],
  campaign_completed: ['', 'Campaign finished'],
  campaign_suspended: ['', 'Campaign suspended'],
  campaign_billing_hold: ['', 'Payment needed'],
  budget_warning: ['', 'Budget nearly spent'],
  payment_succeeded: ['', 'Payment received'],
  payment_failed: ['', 'Payment declined'],
};

/**
 * What a caller of notify supplies. Everything but the type may be missing, and the recipient is
 * passed separately.
 */
export interface NewNotification {
  type: string;
  /** Who caused it; notices of the system have nobody. */
  actorId?: string;
  /** How many further people the row stands for. */
  others?: number;
  /** A comment's text, a group's name or a notice's line of detail. */
  preview?: string;
  reactionType?: string;
  thumbnail?: string;
  postId?: string;
  commentId?: string;
  groupId?: string;
  streamId?: string;
}

/**
 * The stored form; notify adds these four fields itself.
 */
export interface Notification extends NewNotification {
  _id: string;
  recipientId: string;
  read: boolean;
  createdAt: string;
}

/**
 * The keys are also the settings that the preferences route accepts, so a preference named in
 * kinds needs an entry here before anybody can switch it off. While push and inApp switch a whole
 * channel, the others switch a group of types.
 */
export const DEFAULTS = {
  push: true,
  inApp: true,
  likes: true,
  comments: true,
  replies: true,
  commentLikes: true,
  mentions: true,
  tags: true,
  follows: true,
  shares: true,
  live: true,
  groups: true,
  messages: true,
  storyViews: false,
  pages: true,
  subscriptions: true,
  security: true,
};
type Preferences = Record<string, boolean>;

export const notifications = roomState(() => ({
  /** The newest first. */
  kept: [] as Notification[],
  preferences: new Map<string, Preferences>(),
}));

/**
 * Somebody who stored just { likes: false } gets all the defaults with likes switched off.
 */
export const preferencesOf = (world: World, userId: string): Preferences => ({
  ...DEFAULTS,
  ...notifications(world).preferences.get(userId),
});

/**
 * An unknown type, or one with an empty preference, finds undefined here, which is not false, so
 * the push switch alone decides.
 */
export const wantsPush = (world: World, userId: string, type: string) => {
  const preferences = preferencesOf(world, userId);
  return preferences.push && preferences[kinds[type]?.[0]] !== false;
};

/** A notification as its recipient gets it. */
export function rowOf(world: World, { recipientId, actorId, ...kept }: Notification) {
  // The actor is looked up anew each time, so a changed name or picture shows on old rows too. The
  // recipient's id is left out of what is sent.
  const actor = world.person(actorId);
  return { ...kept, actor: actor && { _id: actor._id, name: actor.name, image: actor.image } };
}

/** Tells a person that something happened: in the list, over the open connections and as a push, as far as they want it. */
export function notify(world: World, recipientId: string, news: NewNotification) {
  const preferences = preferencesOf(world, recipientId);
  // Testing for an own key keeps a type such as "constructor" from reaching an inherited property;
  // unknown types get the general sentence.
  const [preference, text] = Object.hasOwn(kinds, news.type) ? kinds[news.type] : ['', 'sent you a notification.'];
  // Nobody is told of their own doings. Types with an empty preference find no setting and so
  // can't be switched off one by one.
  if (news.actorId === recipientId || preferences[preference] === false) return;
  const kept: Notification = { ...news, _id: newId(), recipientId, read: false, createdAt: new Date().toISOString() };
  const row = rowOf(world, kept);
  // The channels are independent: with inApp off nothing is stored or told, yet a push may still
  // go out. Putting the row in front keeps the list newest first.
  if (preferences.inApp) {
    notifications(world).kept.unshift(kept);
    world.tell(recipientId, 'notification', row);
  }
  if (!preferences.push) return;
  const { type, preview, postId, commentId, groupId, streamId } = news;
  // A text in small letters goes on after a name; the others are titles, above the preview.
  const named = /^[a-z]/.test(text) ? row.actor : undefined;
  // With an actor called Mei, a comment has the title "Mei" and the body "commented on your
  // post."; a login_alert has its own text as title and the preview as body. A small-letter text
  // without a known actor is treated like the latter.
  push(world, recipientId, {
    type,
    postId,
    commentId,
    groupId,
    streamId,
    notificationId: kept._id,
    title: named?.name ?? text,
    body: named ? text : preview,
    actorId: row.actor?._id,
    actorName: row.actor?.name,
    actorImage: row.actor?.image,
  });
}
