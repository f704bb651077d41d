/*
 * Serves somebody's wall, one tab at a time, and the caller's own saved posts. A wall request
 * passes the account checks first, then takes its rows from `wallOf`, which has already left out
 * what the viewer can't see. Both lists are filtered before they are cut into pages, so totals
 * count visible posts alone.
 */
import * as v from 'valibot';
import { id, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { canSee, posts, recordOf } from '../feed/posts';
import { allows, blocked, followState, seenBy } from './relations';
import { wallOf } from './wall';

export const routes: Routes = asMyself(
  {
    'GET /apis/postreel/wall': withInput(
      { userid: id, type: v.optional(v.picklist(['posts', 'media', 'reels']), 'posts') },
      ({ world, me, query, input: { userid, type } }) => {
        const owner = world.person(userid);
        // Comes before the next check, because a suspended account may be hidden as well and would
        // otherwise get the plain 404.
        if (owner?.suspended) refuse(403, 'This account has been suspended', { reason: 'suspended' });
        if (!owner || owner.hidden) refuse(404, 'This account no longer exists');
        // True whichever of the two did the blocking.
        if (blocked(world, me._id, owner._id)) refuse(403, 'You can’t view this account', { reason: 'blocked' });
        const wall = wallOf(world, me, owner);
        const { rows, total, hasMore } = pageOf(wall[type], query, 12);
        // The media tab follows the setting for posts, as it has none of its own. The flag removes
        // no rows; it tells the caller how the tab stands.
        const locked = !allows(world, owner, me, type === 'reels' ? 'reels' : 'posts');
        const { name, image } = seenBy(world, me, owner);
        const viewerState = followState(world, me._id, owner._id);
        return {
          locked,
          reason: locked ? 'private' : undefined,
          author: { name, image, viewerState, isFollowing: viewerState === 'following' },
          counts: { posts: wall.posts.length, media: wall.media.length, reels: wall.reels.length },
          total,
          hasMore,
          posts: rows.map((post) => recordOf(world, me, post)),
        };
      },
    ),

    /** What was saved last comes first. */
    'GET /apis/reel/get-save-data-timeline': withInput(
      { type: v.optional(v.picklist(['all', 'Post', 'Reel']), 'all') },
      ({ world, me, query, input: { type } }) => {
        const { all, saved } = posts(world);
        // The spread makes a copy, so reversing it leaves the saved set in its order. Visibility
        // is asked again here, since it may have changed after saving.
        const kept = [...(saved.get(me._id) ?? [])]
          .reverse()
          .flatMap((postId) => all.find((post) => post._id === postId) ?? [])
          .filter((post) => (type === 'all' || post.kind === type) && canSee(world, me, post));
        const { rows, ...page } = pageOf(kept, query, 18);
        return { ...page, data: rows.map((post) => recordOf(world, me, post)) };
      },
    ),

    'POST /apis/reel/removeSavepost': withInput({ reelid: id }, ({ world, me, input }) => {
      // Removing a post that isn't saved, or having no saved set at all, also ends in success.
      posts(world).saved.get(me._id)?.delete(input.reelid);
      return { success: true, message: 'Removed' };
    }),
  },
  'viewerId',
);
