/*
 * Serves the posts inside a group: reading the feed, posting, deleting and pinning. groupOf checks
 * the caller's rank before a post is touched. A new post is stored with all other posts and then
 * either released to the members or left waiting while the moderators are told.
 */
import * as v from 'valibot';
import { LONG_TEXT, text, withInput } from '../core/input';
import { pageOf, refuse, type Routes } from '../core/request';
import { blankPost } from '../feed/model';
import { SentMedia } from '../feed/postFields';
import { canSee, posts, publish } from '../feed/posts';
import { dropPost, groupPostOf, postIn, postsOf, release } from './discussion';
import { tellAll } from './members';
import { canPost, groupOf, isAtLeast, mustAcceptRules } from './rights';

export const routes: Routes = {
  'GET /apis/groups/:groupId/feed': (call) => {
    const { world, me, query } = call;
    const group = groupOf(call, 'viewer');
    const hidden = posts(world).hidden.get(me._id);
    // Filters before paging, so that the page count covers only what this person gets to see.
    const shown = postsOf(world, group).filter((post) => !hidden?.has(post._id) && canSee(world, me, post));
    const { rows, totalPages } = pageOf(shown, query, 10);
    return { items: rows.map((post) => groupPostOf(world, me, group, post)), pages: totalPages };
  },

  'POST /apis/groups/:groupId/posts': withInput(
    { caption: text(LONG_TEXT), media: v.nullish(SentMedia, []) },
    (call) => {
      const { world, me, input } = call;
      const group = groupOf(call, 'member');
      if (!canPost(group, me._id)) refuse(403, 'Only admins can post in this group.');
      if (mustAcceptRules(group, me._id)) refuse(403, 'Agree to the group rules before you post.');
      const pending = group.settings.postPolicy === 'approval' && !isAtLeast(group, me._id, 'moderator');
      const post = { ...blankPost(me._id), ...input, group: { id: group._id, pending } };
      publish(world, post);
      if (!pending) release(world, group, post);
      else
        tellAll(world, group, 'moderator', { type: 'group_post', preview: `A post waits for review in ${group.name}` });
      return { status: pending ? 'pending' : 'published', post: groupPostOf(world, me, group, post) };
    },
  ),

  'DELETE /apis/groups/:groupId/posts/:postId': (call) => {
    // postIn looks only among the published posts here, so one that waits for approval gives 404.
    const post = postIn(call.world, groupOf(call, 'viewer'), call.params.postId);
    // Called again only for its refusal: somebody else's post takes a moderator, while authors can
    // remove their own.
    if (post.author !== call.me._id) groupOf(call, 'moderator');
    dropPost(call.world, post);
  },

  'POST /apis/groups/:groupId/posts/:postId/pin': withInput({ pin: v.boolean() }, (call) => {
    const post = postIn(call.world, groupOf(call, 'moderator'), call.params.postId);
    // The time orders the pinned ones, the latest pin first; undefined counts as 0 and puts the
    // post back among the rest.
    post.group.pinnedAt = call.input.pin ? Date.now() : undefined;
  }),
};
