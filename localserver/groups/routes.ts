import * as v from 'valibot';
import { id, list, optional, requiredText, text, withInput } from '../core/input';
import { pageOf, refuse, type Routes } from '../core/request';
import { newId, userPreview } from '../core/world';
import { uploadPath } from '../feed/postFields';
import { communityChat } from '../messenger/conversations';
import { relations } from '../profile/relations';
import { addMember, communityOf, detailOf, dropMember, membersOf, statusOf, summaryOf, tell, tellAll } from './members';
import { blankGroup, type Group, groups, iso, visibilities } from './model';
import { canFind, groupOf, isAtLeast, mustAcceptRules } from './rights';
import { seedGroups } from './seed';

export const seed = seedGroups;

const byActivity = (a: Group, b: Group) => b.lastActivityAt - a.lastActivityAt;
const bySize = (a: Group, b: Group) => b.members.size - a.members.size;

export const routes: Routes = {
  'GET /apis/groups': withInput({ search: text(), sort: text() }, ({ world, me, query, input }) => {
    const wanted = input.search.toLowerCase();
    const joined = (group: Group) => Number(group.members.has(me._id));
    const newToMeFirst = (a: Group, b: Group) => joined(a) - joined(b) || byActivity(a, b);
    const found = [...groups(world).values()]
      .filter((group) => canFind(group, me._id))
      .filter(({ name, description, category }) =>
        [name, description, category].some((words) => words?.toLowerCase().includes(wanted)),
      )
      .sort(input.sort === 'members' ? bySize : newToMeFirst);
    const { rows, totalPages } = pageOf(found, query);
    return { groups: rows.map((group) => summaryOf(world, group, me._id)), pages: totalPages };
  }),

  'GET /apis/groups/my': withInput(
    { status: v.optional(v.picklist(['active', 'invited', 'pending']), 'active') },
    ({ world, me, input }) => ({
      groups: [...groups(world).values()]
        .filter((group) => statusOf(group, me._id) === input.status && canFind(group, me._id))
        .sort(byActivity)
        .map((group) => summaryOf(world, group, me._id)),
    }),
  ),

  'POST /apis/groups/create': withInput(
    {
      name: requiredText('Give your group a name', 100),
      description: text(1000),
      visibility: v.picklist(visibilities),
      coverImage: optional(uploadPath),
    },
    ({ world, me, input }) => {
      const group = { ...blankGroup(input.name), ...input };
      groups(world).set(group._id, group);
      addMember(world, group, me._id, 'owner');
      return { group: detailOf(world, group, me._id) };
    },
  ),

  'GET /apis/groups/:groupId': (call) => ({ group: detailOf(call.world, groupOf(call), call.me._id) }),

  'GET /apis/groups/:groupId/members': (call) => ({
    members: pageOf(membersOf(call.world, groupOf(call, 'viewer')), call.query).rows.map(
      ({ _id, person, role, joinedAt }) => ({ _id, user: userPreview(person), role, joinedAt: iso(joinedAt) }),
    ),
  }),

  'POST /apis/groups/:groupId/join': withInput({ note: text(500) }, (call) => {
    const { world, me, input } = call;
    const group = groupOf(call);
    const status = statusOf(group, me._id);
    const open = group.visibility === 'public' && !group.settings.approveMembers;
    if (status === 'invited' || (open && status !== 'active')) addMember(world, group, me._id);
    else if (!status) {
      group.requests.set(me._id, { _id: newId(), note: input.note || undefined, at: Date.now() });
      tellAll(world, group, 'moderator', { type: 'group_request', actorId: me._id });
    }
    return { status: statusOf(group, me._id), mustAcceptRules: mustAcceptRules(group, me._id) };
  }),

  'POST /apis/groups/:groupId/leave': (call) => {
    const group = groupOf(call, 'member');
    if (isAtLeast(group, call.me._id, 'owner')) refuse(409, 'Hand the group over before you leave it');
    dropMember(call.world, group, call.me._id);
  },

  'POST /apis/groups/:groupId/chat': (call) => communityChat(call.world, communityOf(groupOf(call, 'member'))),

  'POST /apis/groups/:groupId/rules/accept': (call) => {
    groupOf(call, 'member').members.get(call.me._id)!.mustAcceptRules = false;
  },

  'POST /apis/groups/:groupId/invite': withInput({ userIds: list(id, 100, 'Choose whom to invite') }, (call) => {
    const { world, me, input } = call;
    const group = groupOf(call, groupOf(call).settings.membersCanInvite ? 'member' : 'moderator');
    const invited = [...new Set(input.userIds)].filter(
      (userId) => relations(world).follows.has(me._id, userId) && !statusOf(group, userId) && !group.bans.has(userId),
    );
    for (const userId of invited) {
      group.invited.add(userId);
      tell(world, group, userId, { type: 'group_invite', actorId: me._id });
    }
    return { invited };
  }),

  'POST /apis/groups/:groupId/invite/respond': withInput({ accept: v.boolean() }, (call) => {
    const group = groupOf(call);
    if (!group.invited.delete(call.me._id)) refuse(404, 'This invitation is no longer open');
    if (call.input.accept) addMember(call.world, group, call.me._id);
  }),
};
