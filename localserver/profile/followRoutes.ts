/*
 * Serves following, follow requests, close friends and the privacy settings that govern them. The
 * state lies in the relations of the world, as directed pairs from one person to another: `from`
 * gives whom somebody points at, and `to` gives who points at them. A follow becomes either a pair
 * in `follows` at once or a pair in `requests` that its target must accept. Lists pass through
 * `findable` before they are sent, so an account that the viewer may not find is neither shown nor
 * counted.
 */
import * as v from 'valibot';
import { id, optional, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import type { Person, World } from '../core/world';
import { notify } from '../shell/notifications';
import {
  allows,
  approvesFollowers,
  areas,
  audiences,
  effective,
  findable,
  followState,
  relations,
  rowOf,
  seenBy,
  suggestions,
  targetOf,
} from './relations';

/**
 * There are three outcomes: a new request, a new follow, or no change if the target is followed
 * already. The answer is read back from the relations afterwards, so it fits all of them.
 */
const follow = withInput({ targetId: id }, (call) => {
  const { world, me } = call;
  const target = targetOf(call);
  const { follows, requests, blocks } = relations(world);
  if (blocks.has(me._id, target._id)) refuse(403, 'Unblock this account first');
  // Somebody who follows already is left alone, even if the target has since begun to approve
  // followers.
  if (!follows.has(me._id, target._id) && approvesFollowers(world, target)) requests.add(me._id, target._id);
  else if (!follows.has(me._id, target._id)) {
    // One may still wait from when the account was private.
    requests.remove(me._id, target._id);
    follows.add(me._id, target._id);
    // Only a new follow is announced here; repeating the call doesn't notify the target again.
    notify(world, target._id, { type: 'follow', actorId: me._id });
  }
  return {
    success: true,
    status: followState(world, me._id, target._id),
    message: follows.has(me._id, target._id) ? `You follow ${target.name}` : 'Follow request sent',
  };
});

/**
 * Also serves as the cancelling of a request, so it removes both pairs. Having neither is no
 * error.
 */
const unfollow = withInput({ targetId: id }, (call) => {
  const { follows, requests } = relations(call.world);
  const { _id } = targetOf(call);
  follows.remove(call.me._id, _id);
  requests.remove(call.me._id, _id);
  return { success: true, status: 'none' };
});

function listOf(world: World, me: Person, ids: string[]) {
  const rows = findable(world, me, ids).map((person) => seenBy(world, me, person));
  return { success: true, total: rows.length, rows };
}

/** Somebody's followers, or the people they follow. */
const connections =
  (direction: 'to' | 'from') =>
  ({ world, me, params, query }: SignedCall) => {
    // An owner whom the viewer can't find gives the same 404 as one who doesn't exist.
    const [owner] = findable(world, me, [params.id]);
    if (!owner) refuse(404, 'This account is not available');
    // One audience, `followersList`, governs both directions.
    if (!allows(world, owner, me, 'followersList')) refuse(403, 'This list is private');
    // Filtered before paging, so that pages are full and the total counts only people who can be
    // shown.
    const people = findable(world, me, relations(world).follows[direction](owner._id));
    const { rows, ...page } = pageOf(people, query, 30);
    return { ...page, users: rows.map((person) => rowOf(world, me, person)) };
  };

const settingsOf = (world: World, me: Person) => ({
  success: true,
  privacy: me.privacy ?? 'public',
  effective: effective(world, me),
  options: { areas, audiences },
  pendingFollowRequests: findable(world, me, relations(world).requests.to(me._id)).length,
  closeFriendsCount: relations(world).closeFriends.from(me._id).length,
});

export const routes: Routes = asMyself({
  'POST /apis/profile/follow': follow,
  'POST /apis/profile/unfollow': unfollow,
  'POST /apis/privacy/follow': follow,
  'POST /apis/privacy/follow/cancel': unfollow,

  'GET /apis/profile/:id/followers': connections('to'),
  'GET /apis/profile/:id/following': connections('from'),

  'GET /apis/privacy/settings': ({ world, me }) => settingsOf(world, me),

  'POST /apis/privacy/settings': withInput(
    {
      privacy: optional(v.picklist(['public', 'private', 'custom'], 'There is no such privacy mode')),
      settings: optional(
        v.message(v.record(v.picklist(areas), v.picklist(audiences)), 'There is no such privacy choice'),
      ),
    },
    ({ world, me, input: { privacy, settings } }) => {
      const { choices } = relations(world);
      // One changed area makes the account "custom"; the rest stays as it was in force.
      if (settings)
        choices.set(me._id, {
          ...((privacy === 'custom' && choices.get(me._id)) || effective(world, me)),
          ...settings,
        });
      // Sent settings win over a sent mode. A mode on its own leaves the stored choices untouched,
      // and with neither the mode stays.
      me.privacy = settings ? 'custom' : (privacy ?? me.privacy);
      return settingsOf(world, me);
    },
  ),

  'GET /apis/privacy/visibility': withInput({ targetId: id }, (call) => {
    // Answers for the caller: for each area, whether they may see it on the target's account.
    const target = targetOf(call);
    return {
      success: true,
      visibility: Object.fromEntries(areas.map((area) => [area, allows(call.world, target, call.me, area)])),
    };
  }),

  'GET /apis/privacy/profile': withInput({ targetId: id }, (call) => ({
    success: true,
    profile: seenBy(call.world, call.me, targetOf(call)),
  })),

  'GET /apis/privacy/follow-requests': ({ world, me }) => listOf(world, me, relations(world).requests.to(me._id)),
  'GET /apis/privacy/follow-requests/sent': ({ world, me }) =>
    listOf(world, me, relations(world).requests.from(me._id)),

  'POST /apis/privacy/follow-requests/respond': withInput(
    { requesterId: id, action: v.picklist(['accept', 'reject'], 'Accept the request or reject it') },
    ({ world, me, input: { requesterId, action } }) => {
      // `remove` tells whether the pair was there. Without this check anybody's id could be
      // accepted as a follower without having asked.
      if (!relations(world).requests.remove(requesterId, me._id)) refuse(404, 'This request is no longer there');
      if (action === 'accept') relations(world).follows.add(requesterId, me._id);
      return { success: true };
    },
  ),

  'GET /apis/privacy/close-friends': ({ world, me }) => listOf(world, me, relations(world).closeFriends.from(me._id)),

  'POST /apis/privacy/close-friends': withInput(
    { targetId: id, action: v.picklist(['add', 'remove'], 'Add this person or remove them') },
    (call) => {
      const { closeFriends } = relations(call.world);
      const { _id } = targetOf(call);
      // The action is the name of the method to call; the picklist above limits it to `add` and
      // `remove`.
      closeFriends[call.input.action](call.me._id, _id);
      return { success: true, total: closeFriends.from(call.me._id).length };
    },
  ),

  'GET /apis/auth/notInfriends': ({ world, me, query }) => {
    // Without a search the text is empty, which every name includes, so all suggestions stay.
    const users = suggestions(world, me).filter((person) =>
      person.name.toLowerCase().includes((query.search ?? '').trim().toLowerCase()),
    );
    const { rows, ...page } = pageOf(users, query, 10);
    return { ...page, users: rows.map((person) => seenBy(world, me, person)) };
  },
});
