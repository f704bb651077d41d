import { refuse } from '../core/request';
import type { Person, World } from '../core/world';
import type { Post } from '../feed/model';
import { announce, posts, recordOf, tallyOf } from '../feed/posts';
import { blocked } from '../profile/relations';
import { syncChat, tell } from './members';
import { type Group, groups } from './model';

export type GroupPost = Post & Required<Pick<Post, 'group'>>;

const allOf = (world: World, group: Group) =>
  posts(world).all.filter((post): post is GroupPost => post.group?.id === group._id);

/** The published posts of a group, or those that wait: the featured ones first, then the newest. */
export const postsOf = (world: World, group: Group, which: 'published' | 'pending' = 'published') =>
  allOf(world, group)
    .filter((post) => !!post.group.pending === (which === 'pending') && world.person(post.author))
    .sort((a, b) => (b.group.pinnedAt ?? 0) - (a.group.pinnedAt ?? 0) || b.at - a.at);

export const postIn = (world: World, group: Group, postId: string, which?: 'pending') =>
  postsOf(world, group, which).find((post) => post._id === postId) ?? refuse(404, 'This post is no longer available');

/** A post as the group's addresses send it. */
export const groupPostOf = (world: World, me: Person, group: Group, post: GroupPost) => ({
  ...recordOf(world, me, post),
  myReaction: tallyOf(post, me._id).myReaction,
  groupPinned: !!post.group.pinnedAt,
  authorRole: group.members.get(post.author)?.role,
});

/** A post appears in the discussion, at once or after its approval, and the members hear of it. */
export function release(world: World, group: Group, post: GroupPost) {
  if (post.group.pending) {
    post.group.pending = false;
    announce(world, post);
  }
  post.at = group.lastActivityAt = Date.now();
  const preview = `New in ${group.name}${post.caption && `: ${[...post.caption].slice(0, 120).join('')}`}`;
  // It quotes the post, which a block keeps from the other side.
  for (const userId of group.members.keys())
    if (!blocked(world, post.author, userId))
      tell(world, group, userId, { type: 'group_post', actorId: post.author, preview });
}

export function dropPost(world: World, post: Post) {
  const { all } = posts(world);
  all.splice(all.indexOf(post), 1);
}

/** The group goes, and its posts and its chat with it. */
export function dropGroup(world: World, group: Group) {
  for (const post of allOf(world, group)) dropPost(world, post);
  group.members.clear();
  syncChat(world, group);
  groups(world).delete(group._id);
}
