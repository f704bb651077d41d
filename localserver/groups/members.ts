import { newId, type World } from '../core/world';
import { syncCommunityChat } from '../messenger/conversations';
import { type NewNotification, notify } from '../shell/notifications';
import { type Group, iso, type Role } from './model';
import { canPost, canView, isAtLeast, mustAcceptRules, rankOf } from './rights';

export const communityOf = ({ _id, name, coverImage, members }: Group) => ({
  _id,
  name,
  image: coverImage,
  members: [...members.keys()],
});

/** The group's chat has its name and its members: called after every change of them. */
export const syncChat = (world: World, group: Group) => syncCommunityChat(world, communityOf(group));

export function addMember(world: World, group: Group, userId: string, role: Role = 'member', at = Date.now()) {
  group.requests.delete(userId);
  group.invited.delete(userId);
  const mustAccept = role === 'member' && group.settings.requireRulesAccept;
  group.members.set(userId, { _id: newId(), role, joinedAt: at, mustAcceptRules: mustAccept });
  group.history.push({ at, change: 'joined' });
  syncChat(world, group);
}

/** Whether they leave or are removed. */
export function dropMember(world: World, group: Group, userId: string) {
  group.members.delete(userId);
  for (const event of group.events) event.answers.delete(userId);
  group.history.push({ at: Date.now(), change: 'left' });
  syncChat(world, group);
}

/** After a rule was added or reworded: everybody but the admins, who write them, has to agree again. */
export function askToAgreeAgain(group: Group) {
  for (const [userId, member] of group.members) member.mustAcceptRules = !isAtLeast(group, userId, 'admin');
}

/** Those whose accounts are still there: the highest rank first, then who came first. */
export const membersOf = (world: World, group: Group) =>
  [...group.members]
    .flatMap(([userId, member]) => {
      const person = world.person(userId);
      return person && !person.hidden ? { ...member, person } : [];
    })
    .sort((a, b) => rankOf(group, b.person._id) - rankOf(group, a.person._id) || a.joinedAt - b.joinedAt);

/** The oldest first, without those whose accounts are gone. */
export const requestsOf = (world: World, group: Group) =>
  [...group.requests].flatMap(([userId, request]) => {
    const person = world.person(userId);
    return person && !person.hidden ? { ...request, person } : [];
  });

/** A notification that leads to the group; its preview is the group's name unless it has one. */
export const tell = (world: World, group: Group, userId: string, news: NewNotification) =>
  notify(world, userId, { groupId: group._id, preview: group.name, ...news });

export function tellAll(world: World, group: Group, least: Role, news: NewNotification) {
  for (const userId of group.members.keys()) if (isAtLeast(group, userId, least)) tell(world, group, userId, news);
}

export function statusOf(group: Group, userId: string) {
  if (group.members.has(userId)) return 'active';
  if (group.invited.has(userId)) return 'invited';
  return group.requests.has(userId) ? 'pending' : undefined;
}

/** A group as lists send it. */
export function summaryOf(world: World, group: Group, userId: string) {
  const { _id, name, description, category, visibility, coverImage, settings } = group;
  const members = membersOf(world, group);
  const open = canView(group, userId);
  return {
    _id,
    name,
    description,
    category,
    visibility,
    coverImage,
    memberCount: members.length,
    memberPreview: (open ? members.slice(0, 8) : []).map(({ person, role }) => ({
      _id: person._id,
      image: person.image,
      role,
    })),
    createdAt: iso(group.createdAt),
    lastActivityAt: iso(group.lastActivityAt),
    pendingCount: isAtLeast(group, userId, 'moderator') ? requestsOf(world, group).length : 0,
    rulesCount: group.rules.length,
    joinQuestion: settings.joinQuestion,
    postPolicy: settings.postPolicy,
    membersCanInvite: settings.membersCanInvite,
    settings,
    myRole: group.members.get(userId)?.role,
    myStatus: statusOf(group, userId),
    isMember: group.members.has(userId),
    canView: open,
    canPost: canPost(group, userId),
    mustAcceptRules: mustAcceptRules(group, userId),
  };
}

/** A group by itself, with its rules. */
export const detailOf = (world: World, group: Group, userId: string) => ({
  ...summaryOf(world, group, userId),
  rules: group.rules,
});
