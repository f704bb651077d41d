import * as v from 'valibot';
import { id, list, optional, requiredText, text, withInput } from '../core/input';
import { refuse, type Routes, type SignedCall } from '../core/request';
import { newId, userPreview } from '../core/world';
import { dropGroup, dropPost, groupPostOf, postIn, postsOf, release } from './discussion';
import { contributorsOf, growthOf, insightsOf, topPostsOf } from './insights';
import { addMember, askToAgreeAgain, detailOf, dropMember, requestsOf, syncChat, tell } from './members';
import { type Group, iso, postPolicies, type Role, visibilities } from './model';
import { groupOf, memberBelow } from './rights';

/** What a call has sent: fields that it left out stay as they are. */
const sent = (fields: object) => Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

const maybeText = (most: number) => optional(v.pipe(v.string(), v.maxLength(most), v.trim()));
const maybeFlag = optional(v.boolean());
const Rule = { title: requiredText('Write the rule', 120), description: text(1000) };

/** Takes the request that a call answers off the list. */
function closeRequest(call: SignedCall) {
  const group = groupOf(call, 'moderator');
  if (!group.requests.delete(call.params.userId)) refuse(404, 'This request is no longer open');
  return group;
}

const ruleIn = (group: Group, ruleId: string) =>
  group.rules.find(({ _id }) => _id === ruleId) ?? refuse(404, 'This rule is no longer there');

const titles: Record<Role, string> = {
  owner: 'the owner',
  admin: 'an admin',
  moderator: 'a moderator',
  member: 'a member',
};

function giveRole({ world, me }: SignedCall, group: Group, userId: string, role: Role) {
  const member = memberBelow(group, me._id, userId);
  if (member.role === role) return;
  member.role = role;
  // Admins write the rules.
  if (role === 'admin' || role === 'owner') member.mustAcceptRules = false;
  const preview = `You are now ${titles[role]} of ${group.name}`;
  tell(world, group, userId, { type: 'group_role', actorId: me._id, preview });
}

export const routes: Routes = {
  'GET /apis/groups/:groupId/requests': (call) => ({
    requests: requestsOf(call.world, groupOf(call, 'moderator')).map(({ _id, person, note, at }) => ({
      _id,
      user: userPreview(person),
      note,
      requestedAt: iso(at),
    })),
  }),

  'POST /apis/groups/:groupId/requests/:userId/approve': (call) => {
    const { world, me, params } = call;
    const group = closeRequest(call);
    addMember(world, group, params.userId);
    tell(world, group, params.userId, { type: 'group_approved', actorId: me._id });
  },

  'POST /apis/groups/:groupId/requests/:userId/reject': (call) => void closeRequest(call),

  'GET /apis/groups/:groupId/posts/pending': (call) => {
    const group = groupOf(call, 'moderator');
    return {
      items: postsOf(call.world, group, 'pending').map((post) => groupPostOf(call.world, call.me, group, post)),
    };
  },

  'POST /apis/groups/:groupId/posts/:postId/approve': (call) => {
    const { world, me, params } = call;
    const group = groupOf(call, 'moderator');
    const post = postIn(world, group, params.postId, 'pending');
    release(world, group, post);
    const preview = `Your post in ${group.name} was approved`;
    tell(world, group, post.author, { type: 'group_post', actorId: me._id, preview });
  },

  'POST /apis/groups/:groupId/posts/:postId/reject': withInput({ note: text(500) }, (call) => {
    const { world, params, input } = call;
    const group = groupOf(call, 'moderator');
    const post = postIn(world, group, params.postId, 'pending');
    dropPost(world, post);
    const preview = `Your post in ${group.name} was declined${input.note && `: ${input.note}`}`;
    tell(world, group, post.author, { type: 'group_post', preview });
  }),

  'POST /apis/groups/:groupId/members/:userId/role': withInput(
    { role: v.picklist(['admin', 'moderator', 'member']) },
    (call) => {
      const { role } = call.input;
      giveRole(call, groupOf(call, role === 'admin' ? 'owner' : 'admin'), call.params.userId, role);
    },
  ),

  'POST /apis/groups/:groupId/transfer-ownership': withInput({ newOwnerId: id }, (call) => {
    const group = groupOf(call, 'owner');
    giveRole(call, group, call.input.newOwnerId, 'owner');
    group.members.get(call.me._id)!.role = 'admin';
  }),

  'POST /apis/groups/:groupId/members/:userId/remove': withInput({ ban: maybeFlag }, (call) => {
    const { world, me, params, input } = call;
    const group = groupOf(call, input.ban ? 'admin' : 'moderator');
    memberBelow(group, me._id, params.userId);
    dropMember(world, group, params.userId);
    // What they still had waiting would appear under the name of somebody who is gone.
    for (const post of postsOf(world, group, 'pending')) if (post.author === params.userId) dropPost(world, post);
    if (input.ban) group.bans.set(params.userId, {});
  }),

  'GET /apis/groups/:groupId/banned': (call) => ({
    banned: [...groupOf(call, 'admin').bans].map(([userId, { reason }]) => {
      const person = call.world.person(userId);
      return { user: person && userPreview(person), reason };
    }),
  }),

  'POST /apis/groups/:groupId/members/:userId/unban': (call) => {
    if (!groupOf(call, 'admin').bans.delete(call.params.userId)) refuse(404, 'This person is not banned');
  },

  'PATCH /apis/groups/:groupId': withInput(
    {
      name: optional(requiredText('Give your group a name', 100)),
      description: maybeText(1000),
      visibility: optional(v.picklist(visibilities)),
    },
    (call) => {
      const group = groupOf(call, 'admin');
      // Its members wrote for each other alone.
      if (call.input.visibility === 'public' && group.visibility !== 'public')
        refuse(409, 'A private group can’t be made public');
      Object.assign(group, sent(call.input));
      syncChat(call.world, group);
      return { group: detailOf(call.world, group, call.me._id) };
    },
  ),

  'PATCH /apis/groups/:groupId/settings': withInput(
    {
      postPolicy: optional(v.picklist(postPolicies)),
      approveMembers: maybeFlag,
      membersCanInvite: maybeFlag,
      requireRulesAccept: maybeFlag,
      joinQuestion: maybeText(300),
    },
    (call) => ({ settings: Object.assign(groupOf(call, 'admin').settings, sent(call.input)) }),
  ),

  'DELETE /apis/groups/:groupId': (call) => dropGroup(call.world, groupOf(call, 'owner')),

  'POST /apis/groups/:groupId/rules': withInput(Rule, (call) => {
    const group = groupOf(call, 'admin');
    group.rules.push({ _id: newId(), ...call.input });
    askToAgreeAgain(group);
  }),

  'PATCH /apis/groups/:groupId/rules/:ruleId': withInput(Rule, (call) => {
    const group = groupOf(call, 'admin');
    const rule = ruleIn(group, call.params.ruleId);
    if (rule.title !== call.input.title || rule.description !== call.input.description) askToAgreeAgain(group);
    Object.assign(rule, call.input);
  }),

  'DELETE /apis/groups/:groupId/rules/:ruleId': (call) => {
    const group = groupOf(call, 'admin');
    group.rules.splice(group.rules.indexOf(ruleIn(group, call.params.ruleId)), 1);
  },

  'PUT /apis/groups/:groupId/rules/reorder': withInput({ order: list(id, 1000) }, (call) => {
    const group = groupOf(call, 'admin');
    const { order } = call.input;
    if (order.length !== group.rules.length || group.rules.some(({ _id }) => !order.includes(_id)))
      refuse(409, 'The rules have changed meanwhile');
    group.rules = order.map((ruleId) => ruleIn(group, ruleId));
  }),

  'GET /apis/groups/:groupId/insights': (call) => insightsOf(call.world, groupOf(call, 'moderator')),

  'GET /apis/groups/:groupId/insights/growth': (call) => ({ series: growthOf(call.world, groupOf(call, 'moderator')) }),

  'GET /apis/groups/:groupId/insights/contributors': (call) => ({
    contributors: contributorsOf(call.world, groupOf(call, 'moderator')),
  }),

  'GET /apis/groups/:groupId/insights/top-posts': (call) => ({
    posts: topPostsOf(call.world, groupOf(call, 'moderator')),
  }),
};
