/*
 * Answers the calls about a person's own notifications: listing and counting them, marking them
 * read, changing preferences and tying push tokens to sessions. Lists and counts go through
 * listOf, which runs seed first, so the sample rows are in place before anything is filtered or
 * paged. Rows and preferences live in the state that notifications(world) returns, and rowOf turns
 * a kept row into what the app receives. Changes are written straight to that state or to the
 * session, so the next read shows them.
 */
import { pageOf, refuse, type Routes } from './call';
import { streams } from './live';
import { DEFAULTS, kinds, type NewNotification, notifications, preferencesOf, rowOf } from './notifications';
import type { Post } from './post';
import { canSee, posts } from './posts';
import { newId, partOf, type World } from './world';

/** One of every kind for the first person, once; the others start with an empty list. */
const seed = partOf((world) => {
  const [owner, ...others] = world.people;
  // Spread last into its row, so a field given here wins over the same field from aboutOf.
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
  // Takes the first post that fits. The check on media matters because aboutOf reads media[0]
  // without looking.
  const find = (kind: Post['kind'], mine: boolean) =>
    posts(world).all.find(
      (post) =>
        post.kind === kind && post.media.length && (post.author === owner._id) === mine && canSee(world, owner, post),
    );
  const subjects: [types: string, Post | undefined][] = [
    ['like comment comment_like reply mention_comment share post_gift', find('Post', true)],
    ['mention mention_post tag page_post', find('Post', false)],
    ['story_view story_response', find('Story', true)],
    ['mention_story', find('Story', false)],
  ];
  const [stream] = streams(world);
  const aboutOf = (type: string): Partial<NewNotification> => {
    // The host has to be the actor here, or the row would name one person and open another's
    // stream.
    if (type === 'live_started' || type === 'live_watch_invite')
      return { actorId: stream.hostId, streamId: stream._id };
    // Splitting compares whole names. A search within the string would find gift inside post_gift
    // and hang a post on that row too.
    const post = subjects.find(([types]) => types.split(' ').includes(type))?.[1];
    if (!post) return {};
    const { type: kind, url, thumbnail } = post.media[0];
    // For somebody else's post the author replaces the actor picked by turns. For the owner's own
    // post the spread adds nothing, so the picked actor stays instead of being overwritten with
    // undefined.
    return {
      postId: post._id,
      thumbnail: kind === 'video' ? thumbnail : url,
      ...(post.author !== owner._id && { actorId: post.author }),
    };
  };
  // Those of the first hours are unread; then they lie further and further back.
  notifications(world).kept.push(
    ...Object.entries(kinds).map(([type, [preference, text]], index) => ({
      _id: newId(),
      recipientId: owner._id,
      type,
      read: index > 5,
      actorId: preference && /^[a-z]/.test(text) ? others[index % others.length]._id : undefined,
      createdAt: new Date(Date.now() - 60_000 * (index ** 3 + index * 7)).toISOString(),
      ...aboutOf(type),
      ...details[type],
    })),
  );
});

function listOf(world: World, userId: string) {
  seed(world);
  return notifications(world).kept.filter((one) => one.recipientId === userId && !world.person(one.actorId)?.hidden);
}

export const routes: Routes = {
  'GET /apis/notification/': ({ world, me, query }) => {
    // Filtering comes before paging, so a page of unread rows isn't thinned out by read ones.
    const { rows, ...page } = pageOf(
      listOf(world, me._id).filter((one) => !(query.unread === 'true' && one.read)),
      query,
      30,
    );
    return { notifications: rows.map((one) => rowOf(world, one)), ...page };
  },

  'GET /apis/notification/unread-count': ({ world, me }) => ({
    unread: listOf(world, me._id).filter((one) => !one.read).length,
  }),

  'POST /apis/notification/read': ({ world, me, body }) => {
    // Leaving ids out means everything, while null or a single string is refused. An empty list
    // passes and marks nothing.
    if (body.ids !== undefined && !Array.isArray(body.ids)) refuse(400, 'Say which notifications');
    // Goes over the kept rows and not listOf, so rows of hidden people are marked too and don't
    // come back as unread.
    for (const one of notifications(world).kept)
      if (one.recipientId === me._id && (!body.ids || body.ids.includes(one._id))) one.read = true;
    return { message: 'Marked as read' };
  },

  'GET /apis/notification/preferences': ({ world, me }) => ({ preferences: preferencesOf(world, me._id) }),

  'PUT /apis/notification/preferences': ({ world, me, body }) => {
    // One unknown key or one value that isn't a boolean refuses the whole body, before anything is
    // stored.
    const known = Object.entries(body).every(([key, value]) => key in DEFAULTS && typeof value === 'boolean');
    if (!known) refuse(400, 'There is no such setting');
    notifications(world).preferences.set(me._id, { ...notifications(world).preferences.get(me._id), ...body });
    return { preferences: preferencesOf(world, me._id) };
  },

  'POST /apis/notification/register-token': ({ world, me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    if (typeof body.fcmtoken !== 'string' || !body.fcmtoken) refuse(400, 'The push token is missing');
    // A token may sit on one session at a time, so it is taken from its earlier holder first.
    // After the assignment below, this loop would also strip it from the present session.
    for (const one of world.sessions) if (one.fcmtoken === body.fcmtoken) delete one.fcmtoken;
    session.fcmtoken = body.fcmtoken;
    return { message: 'Registered' };
  },

  'POST /apis/notification/unregister-token': ({ me, session, body }) => {
    if (body.userId !== me._id) refuse(403, 'This device belongs to another account');
    // A late call with an older token leaves a newer one in place, and the answer is the same.
    if (session.fcmtoken === body.fcmtoken) delete session.fcmtoken;
    return { message: 'Unregistered' };
  },
};
