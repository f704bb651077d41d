import { refuse, type SignedCall } from '../core/request';
import type { World } from '../core/world';
import type { Post } from '../feed/model';
import { type Group, groups, type Role, roles } from './model';

/** 0 for who is no member. */
export const rankOf = (group: Group, userId: string) => roles.indexOf(group.members.get(userId)?.role as Role) + 1;

export const isAtLeast = (group: Group, userId: string, role: Role) => rankOf(group, userId) > roles.indexOf(role);

/** Its name, cover and rules. */
export const canFind = (group: Group, userId: string) =>
  !group.bans.has(userId) && (group.visibility !== 'secret' || group.members.has(userId) || group.invited.has(userId));

/** Its posts, members and events. */
export const canView = (group: Group, userId: string) =>
  group.members.has(userId) || (group.visibility === 'public' && !group.bans.has(userId));

/** By role alone: who still has to agree to the rules is refused when posting. */
export const canPost = (group: Group, userId: string) =>
  isAtLeast(group, userId, group.settings.postPolicy === 'admins' ? 'moderator' : 'member');

export const mustAcceptRules = (group: Group, userId: string) =>
  group.rules.length > 0 && !!group.members.get(userId)?.mustAcceptRules;

/** Whether a post's group lets somebody see it. One that waits for approval is for its author and the staff alone. */
export function groupShows(world: World, userId: string, post: Post) {
  if (!post.group) return true;
  const group = groups(world).get(post.group.id);
  if (!group || !canView(group, userId)) return false;
  return !post.group.pending || post.author === userId || isAtLeast(group, userId, 'moderator');
}

const refusals: Record<Role | 'viewer', string> = {
  viewer: 'Only members can see this',
  member: 'You are not a member of this group',
  moderator: 'Only admins and moderators can do this',
  admin: 'Only admins can do this',
  owner: 'Only the owner of the group can do this',
};

/** The group of a call, for a caller who is at least `least`. One that they can't find is as good as gone. */
export function groupOf({ world, me, params }: SignedCall, least?: Role | 'viewer') {
  const group = groups(world).get(params.groupId);
  if (!group || !canFind(group, me._id)) return refuse(404, 'This group is not available');
  if (least && !(least === 'viewer' ? canView(group, me._id) : isAtLeast(group, me._id, least)))
    refuse(403, refusals[least]);
  return group;
}

/** The membership of somebody whom the caller may act on: only lower ranks. */
export function memberBelow(group: Group, callerId: string, userId: string) {
  const member = group.members.get(userId) ?? refuse(404, 'This person is not in the group');
  return rankOf(group, userId) < rankOf(group, callerId) ? member : refuse(403, 'You can’t do this to this member');
}
