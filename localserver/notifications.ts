/*
 * Decides whether a person hears of an event, keeps it for them and serves it back. Other code
 * calls notify, which checks the recipient's preferences, then adds a row to the shared list,
 * tells the open connections and sends a push. The routes read and change that same list and the
 * stored preferences, and they also keep the push token on the session. The list holds everybody's
 * rows together, newest first, so each read picks out one recipient's. The kinds table ties an
 * event's type to its preference and wording, and its order also sets the age of the sample rows.
 */
import { pageOf, refuse, type Routes } from './call';
import { push } from './push';
import { newId, partOf, type World } from './world';

/** By type: the preference that switches it off, and what a push says about it. */
const kinds: Record<string, [preference: string, text: string]> = {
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
 * What a caller of notify hands over. Only the type is required; the optional ids say what the row
 * or push leads to.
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
 * A row as it lies in the list. Its recipientId and actorId stay on the server: rowOf drops the
 * first and swaps the second for a short actor record.
 */
interface Kept extends NewNotification {
  _id: string;
  recipientId: string;
  read: boolean;
  createdAt: string;
}

/**
 * Doubles as the list of settings that exist: the PUT route refuses a key that isn't here. With
 * storyViews off, a story_view goes nowhere until its recipient switches it on.
 */
const DEFAULTS = {
  push: true, inApp: true, likes: true, comments: true, replies: true, commentLikes: true, mentions: true, tags: true, follows: true,
  shares: true, live: true, groups: true, messages: true, storyViews: false, pages: true, subscriptions: true, security: true,
};
type Preferences = Record<string, boolean>;

/**
 * The map holds just what people have changed, so somebody without an entry simply has the
 * defaults.
 */
const notifications = partOf((world) => ({
  /** The newest first. */
  kept: seed(world),
  preferences: new Map<string, Preferences>(),
}));

/**
 * The person's own choices are spread last and win. For somebody who has changed nothing, get
 * returns undefined, which spreads to nothing.
 */
const preferencesOf = (world: World, userId: string): Preferences => ({ ...DEFAULTS, ...notifications(world).preferences.get(userId) });

/**
 * Applies the same two switches as notify, without sending anything. Comparing with false lets a
 * type through that has no entry in kinds. Several types share a switch: with messages off,
 * story_response and call_missed are silent as well.
 */
export const wantsPush = (world: World, userId: string, type: string) => {
  const preferences = preferencesOf(world, userId);
  return preferences.push && preferences[kinds[type]?.[0]] !== false;
};

/** A notification as its recipient gets it. */
function rowOf(world: World, { recipientId, actorId, ...kept }: Kept) {
  // A person's record also carries the password and the email address, so three fields are picked
  // by hand instead of passing it on. If nobody is found, actor is undefined and the row reads as
  // a notice.
  const actor = world.person(actorId);
  return { ...kept, actor: actor && { _id: actor._id, name: actor.name, image: actor.image } };
}

/** Tells a person that something happened: in the list, over the open connections and as a push, as far as they want it. */
export function notify(world: World, recipientId: string, news: NewNotification) {
  const preferences = preferencesOf(world, recipientId);
  const [preference, text] = kinds[news.type] ?? ['', 'sent you a notification.'];
  // People aren't told of what they did themselves. A switched-off preference ends everything
  // here, the list as well as the push, while inApp and push further down each close one channel.
  if (news.actorId === recipientId || preferences[preference] === false) return;
  // The news is spread first, so the new id, the recipient, the unread mark and the time can't be
  // replaced by what a caller passed. The id is made once, and the row and the push both carry it.
  const kept: Kept = { ...news, _id: newId(), recipientId, read: false, createdAt: new Date().toISOString() };
  const row = rowOf(world, kept);
  if (preferences.inApp) {
    // Added at the front, because nothing sorts the list later and readers get it in this order.
    notifications(world).kept.unshift(kept);
    world.tell(recipientId, 'notification', row);
  }
  if (!preferences.push) return;
  const { type, preview, postId, commentId, groupId, streamId } = news;
  // With an actor, the name is the title and the text finishes the sentence: Omar Al Farsi, liked
  // your post. Without one, the text moves up to the title and the preview becomes the body, as
  // with a new sign-in and its device. An actorId that finds nobody is treated like a notice.
  push(world, recipientId, {
    type, postId, commentId, groupId, streamId, notificationId: kept._id, title: row.actor?.name ?? text, body: row.actor ? text : preview,
    actorId: row.actor?._id, actorName: row.actor?.name, actorImage: row.actor?.image,
  });
}

/** One of every kind for the first person; the others start with an empty list. */
function seed(world: World): Kept[] {
  // Runs while the state is being built, so it returns the rows and must not call
  // notifications(world) itself. Indexes 0 to 5 are unread. Ages grow with the cube of the index:
  // 0 is now, 1 is 8 minutes old, 5 is 160 minutes and 10 is 1070. A text starting with a small
  // letter needs a name before it, so it gets one of the others in turn, and at least one other
  // person has to exist.
  const [owner, ...others] = world.people;
  const details: Record<string, Partial<NewNotification>> = {
    like: { reactionType: 'love', others: 12 },
    comment: { preview: 'The light in this one! Where is it?', others: 1 },
    group_request: { preview: 'Dubai Sunrise Runners' },
    group_approved: { preview: 'Sharjah Book Swap' },
    group_invite: { preview: 'Desert Stargazers' },
    group_post: { preview: 'New in Dubai Sunrise Runners: Friday route along the canal' },
    group_role: { preview: 'You are now a moderator of Sharjah Book Swap' },
    group_event: { preview: 'Stargazing at Al Qudra, Saturday 20:00' },
    login_alert: { preview: 'Samsung SM-S921B, Abu Dhabi' },
    report_update: { preview: 'We removed the comment that you reported. Thank you.' },
    content_removed: { preview: 'A comment of yours went against our rules on spam.' },
    ad_rejected: { preview: 'The text promises a result that we can’t check.' },
    ad_changes_requested: { preview: 'Please use a sharper picture.' },
    campaign_completed: { preview: 'Weekend brunch reached 18,240 people.' },
    campaign_billing_hold: { preview: 'Your ads stand still until the open amount is paid.' },
    budget_warning: { preview: 'Weekend brunch has used 90% of its budget.' },
    payment_succeeded: { preview: 'AED 150.00 from the card ending in 4242' },
    payment_failed: { preview: 'The card ending in 4242 was declined.' },
  };
  // Those of the first hours are unread; then they lie further and further back.
  return Object.entries(kinds).map(([type, [preference, text]], index) => ({
    _id: newId(), recipientId: owner._id, type, ...details[type], read: index > 5,
    actorId: preference && /^[a-z]/.test(text) ? others[index % others.length]._id : undefined,
    createdAt: new Date(Date.now() - 60_000 * (index ** 3 + index * 7)).toISOString(),
  }));
}

/**
 * Rows from hidden people are left out on reading, not deleted, so they show again once the person
 * is no longer hidden. A row whose actor isn't found stays in.
 */
const listOf = (world: World, userId: string) =>
  notifications(world).kept.filter((one) => one.recipientId === userId && !world.person(one.actorId)?.hidden);

export const routes: Routes = {
  'GET /apis/notification/': ({ world, me, query }) => {
    // Only the exact text true narrows the list; any other value of unread gives everything.
    const { rows, ...page } = pageOf(listOf(world, me._id).filter((one) => !(query.unread === 'true' && one.read)), query, 30);
    return { notifications: rows.map((one) => rowOf(world, one)), ...page };
  },

  'GET /apis/notification/unread-count': ({ world, me }) => ({ unread: listOf(world, me._id).filter((one) => !one.read).length }),

  'POST /apis/notification/read': ({ world, me, body }) => {
    if (body.ids !== undefined && !Array.isArray(body.ids)) refuse(400, 'Say which notifications');
    // The recipient is compared even when ids are sent, so the id of somebody else's row changes
    // nothing.
    for (const one of notifications(world).kept) if (one.recipientId === me._id && (!body.ids || body.ids.includes(one._id))) one.read = true;
    return { message: 'Marked as read' };
  },

  'GET /apis/notification/preferences': ({ world, me }) => ({ preferences: preferencesOf(world, me._id) }),

  'PUT /apis/notification/preferences': ({ world, me, body }) => {
    // An empty body passes, since every holds for no entries, and leaves the settings as they
    // were.
    const known = Object.entries(body).every(([key, value]) => key in DEFAULTS && typeof value === 'boolean');
    if (!known) refuse(400, 'There is no such setting');
    // Merged into the earlier choices: after likes is switched off, a later call that sends push
    // alone keeps likes off.
    notifications(world).preferences.set(me._id, { ...notifications(world).preferences.get(me._id), ...body });
    return { preferences: preferencesOf(world, me._id) };
  },

  'POST /apis/notification/register-token': ({ world, me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    if (typeof body.fcmtoken !== 'string' || !body.fcmtoken) refuse(400, 'The push token is missing');
    // Without this, a device that changes accounts would stay registered for the previous one as
    // well.
    for (const one of world.sessions) if (one.fcmtoken === body.fcmtoken) delete one.fcmtoken;
    session.fcmtoken = body.fcmtoken;
    return { message: 'Registered' };
  },

  'POST /apis/notification/unregister-token': ({ me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    // Compared first, so that signing off one token doesn't remove another that the session has
    // received since.
    if (session.fcmtoken === body.fcmtoken) delete session.fcmtoken;
    return { message: 'Unregistered' };
  },
};
