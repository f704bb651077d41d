/*
 * Fills the first person's list with one notification for each entry of kinds, in that table's
 * order. Each row starts from general values, which aboutOf overrides with a fitting post or
 * stream, and details overrides last. Row number index is index³ + 7 × index minutes old, so the
 * first are 0, 8 and 22 minutes old and the list stays newest first; the first six are unread.
 * Groups, posts and streams must be there already, because the rows point to them.
 */
import { newId, type World } from '../core/world';
import type { Post } from '../feed/model';
import { canSee, posts } from '../feed/posts';
import { seededGroup } from '../groups/seed';
import { streams } from '../live/streams';
import { kinds, type NewNotification, notifications } from './notifications';

/** One of every kind for the first person; the others start with an empty list. */
export function seedNotifications(world: World) {
  // The others take turns as actors, by index modulo their number, for types that have a
  // preference and a text in small letters.
  const [owner, ...others] = world.people;
  // These win over everything else in the row, including the actor.
  const details: Record<string, Partial<NewNotification>> = {
    like: { reactionType: 'love', others: 12 },
    comment: { preview: 'The light in this one! Where is it?', others: 1 },
    // From somebody whose chat has something in it.
    message: { actorId: others[0]._id },
    call_incoming: { actorId: others[0]._id },
    call_missed: { actorId: others[0]._id },
    group_request: { groupId: seededGroup('Runners'), preview: 'Dubai Sunrise Runners' },
    group_approved: { groupId: seededGroup('Book Swap'), preview: 'Sharjah Book Swap' },
    group_invite: { groupId: seededGroup('Stargazers'), preview: 'Desert Stargazers' },
    group_post: {
      groupId: seededGroup('Runners'),
      preview: 'New in Dubai Sunrise Runners: Friday route along the canal',
    },
    group_role: { groupId: seededGroup('Book Swap'), preview: 'You are now a moderator of Sharjah Book Swap' },
    group_event: { groupId: seededGroup('Stargazers'), preview: 'Stargazing at Al Qudra, Saturday 20:00' },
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
  // Takes the first post of that kind that the owner can see, either their own or somebody else's.
  // It must have media, since aboutOf reads the first item.
  const find = (kind: Post['kind'], mine: boolean) =>
    posts(world).all.find(
      (post) =>
        post.kind === kind && post.media.length && (post.author === owner._id) === mine && canSee(world, owner, post),
    );
  // Types are split into whole words before the search; a plain substring test would also find
  // "like" inside "comment_like".
  const subjects: [types: string, Post | undefined][] = [
    ['like comment comment_like reply mention_comment share post_gift', find('Post', true)],
    ['mention mention_post tag page_post', find('Post', false)],
    ['story_view story_response', find('Story', true)],
    ['mention_story', find('Story', false)],
  ];
  const [stream] = streams(world);
  // Both live types name the stream's host as actor, because the row has to lead to that person's
  // stream.
  const aboutOf = (type: string): Partial<NewNotification> => {
    if (type === 'live_started' || type === 'live_watch_invite')
      return { actorId: stream.hostId, streamId: stream._id };
    const post = subjects.find(([types]) => types.split(' ').includes(type))?.[1];
    // Types about no post, such as the ad notices, and those for which no post was found add
    // nothing.
    if (!post) return {};
    // A video is shown by its still picture, other media by their own address. Somebody else's
    // post also makes its author the actor, so the name fits the picture.
    const { type: kind, url, thumbnail } = post.media[0];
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
}
