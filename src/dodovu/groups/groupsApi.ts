import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath, type Query } from '#/core/net/apiPath';
import { formParts } from '#/core/net/formParts';
import { deleted } from '#/core/net/http';
import { flag, id, maybe, maybeText, number, rowsOf } from '#/core/net/schemas';
import { Person, type PostMedia } from '#/dodovu/feed/records';
import type { PickedMedia } from '#/platform/pickedMedia';
import { CardPost } from './groups';
import {
  CommunityChat,
  Contributor,
  DodovuGroup,
  GroupBan,
  GroupEvent,
  GroupInsights,
  GroupJoinRequest,
  GroupMember,
  GroupMembershipStatus,
  type GroupRole,
  type GroupRule,
  GroupSettings,
  GrowthDay,
  type RsvpStatus,
  TopPost,
} from './records';

const { post, put, patch, delete: remove } = apiClient;
const get = (path: string, params?: Query) => apiClient.get(path, { params });

const read = async <Entries extends v.ObjectEntries>(call: Promise<{ data: unknown }>, entries: Entries) =>
  v.parse(v.object(entries), (await call).data);

/** An address below a group's own, with every inserted value encoded. */
const at =
  (groupId: string) =>
  (texts: TemplateStringsArray, ...values: string[]) =>
    apiPath`/apis/groups/${groupId}` + apiPath(texts, ...values);

const oneGroup = { group: DodovuGroup };
const noteOf = (note?: string) => (note ? { note } : {});

// Groups and membership

export const discoverGroups = (
  params: { search?: string; sort?: 'members' | 'active'; limit?: number; page?: number } = {},
) => read(get('/apis/groups', params), { groups: rowsOf(DodovuGroup), pages: number });

export const myGroups = (status: GroupMembershipStatus = 'active') =>
  read(get('/apis/groups/my', { status }), { groups: rowsOf(DodovuGroup) });

export const getGroup = (groupId: string) => read(get(at(groupId)``), oneGroup);

export type GroupFields = Pick<DodovuGroup, 'name' | 'description' | 'visibility' | 'coverImage'>;

export const createGroup = (fields: GroupFields) => read(post('/apis/groups/create', fields), oneGroup);

export const updateGroup = (groupId: string, fields: Partial<GroupFields>) =>
  read(patch(at(groupId)``, fields), oneGroup);

export const updateSettings = (groupId: string, fields: Partial<GroupSettings>) =>
  read(patch(at(groupId)`/settings`, fields), { settings: GroupSettings });

export const deleteGroup = (groupId: string) => remove(at(groupId)``);

export const joinGroup = (groupId: string, note?: string) =>
  read(post(at(groupId)`/join`, noteOf(note)), { status: maybe(GroupMembershipStatus), mustAcceptRules: flag });

export const leaveGroup = (groupId: string) => post(at(groupId)`/leave`);

export const acceptRules = (groupId: string) => post(at(groupId)`/rules/accept`);

export const respondToInvite = (groupId: string, accept: boolean) => post(at(groupId)`/invite/respond`, { accept });

export const inviteMembers = (groupId: string, userIds: string[]) =>
  read(post(at(groupId)`/invite`, { userIds }), { invited: rowsOf(v.unknown()) });

/** The first hundred people that somebody follows: those who can be invited. */
export const listFollowed = (userId: string) =>
  read(get(apiPath`/apis/profile/${userId}/following`, { page: 1, limit: 100 }), { users: rowsOf(Person) });

export const openCommunityChat = (groupId: string) => read(post(at(groupId)`/chat`), CommunityChat.entries);

// Requests and members

export const listRequests = (groupId: string) =>
  read(get(at(groupId)`/requests`), { requests: rowsOf(GroupJoinRequest) });

export const approveRequest = (groupId: string, userId: string) => post(at(groupId)`/requests/${userId}/approve`);

export const rejectRequest = (groupId: string, userId: string) => post(at(groupId)`/requests/${userId}/reject`);

export const listMembers = (groupId: string, params: { limit?: number } = {}) =>
  read(get(at(groupId)`/members`, params), { members: rowsOf(GroupMember) });

export const setRole = (groupId: string, userId: string, role: Exclude<GroupRole, 'owner'>) =>
  post(at(groupId)`/members/${userId}/role`, { role });

export const removeMember = (groupId: string, userId: string, ban = false) =>
  post(at(groupId)`/members/${userId}/remove`, { ban });

export const listBanned = (groupId: string) => read(get(at(groupId)`/banned`), { banned: rowsOf(GroupBan) });

export const unbanMember = (groupId: string, userId: string) => post(at(groupId)`/members/${userId}/unban`);

export const transferOwnership = (groupId: string, newOwnerId: string) =>
  post(at(groupId)`/transfer-ownership`, { newOwnerId });

// Rules

type RuleFields = Omit<GroupRule, '_id'>;

export const addRule = (groupId: string, rule: RuleFields) => post(at(groupId)`/rules`, rule);

export const updateRule = (groupId: string, ruleId: string, rule: RuleFields) =>
  patch(at(groupId)`/rules/${ruleId}`, rule);

export const deleteRule = (groupId: string, ruleId: string) => remove(at(groupId)`/rules/${ruleId}`);

export const reorderRules = (groupId: string, order: string[]) => put(at(groupId)`/rules/reorder`, { order });

// Posts

/** 403: the viewer may not see the discussion. */
export const groupFeed = (groupId: string, page = 1) =>
  read(get(at(groupId)`/feed`, { page, limit: 10 }), { items: rowsOf(CardPost), pages: number });

/** `status` is "pending" for a post that waits for approval. */
export const createGroupPost = (groupId: string, fields: { caption: string; media: PostMedia[] }) =>
  read(post(at(groupId)`/posts`, fields), { status: maybeText });

export const pendingPosts = (groupId: string) => read(get(at(groupId)`/posts/pending`), { items: rowsOf(CardPost) });

export const approvePost = (groupId: string, postId: string) => post(at(groupId)`/posts/${postId}/approve`);

export const rejectPost = (groupId: string, postId: string, note?: string) =>
  post(at(groupId)`/posts/${postId}/reject`, noteOf(note));

export const removeGroupPost = (groupId: string, postId: string) => deleted(remove(at(groupId)`/posts/${postId}`));

export const pinGroupPost = (groupId: string, postId: string, pin = true) =>
  post(at(groupId)`/posts/${postId}/pin`, { pin });

/** Sends one photo or video, and says where the server keeps it. */
export async function uploadGroupMedia({ uri, name, type, seconds }: PickedMedia, signal?: AbortSignal) {
  const form = await formParts([
    ['file', { uri, name, type }],
    ['duration', seconds || undefined],
  ]);
  const { media } = await read(post('/apis/posting/media/upload', form, { signal }), {
    media: rowsOf(v.object({ url: id, thumbnail: maybeText })),
  });
  if (!media.length)
    throw new Error(`The ${type.startsWith('video/') ? 'video' : 'photo'} did not upload. Please try again.`);
  return media[0];
}

// Events

export type EventPeriod = 'upcoming' | 'past';
export type EventFields = Pick<
  GroupEvent,
  'title' | 'description' | 'location' | 'link' | 'isOnline' | 'startsAt' | 'endsAt'
>;

export const listEvents = (groupId: string, period: EventPeriod = 'upcoming', page = 1) =>
  read(get(at(groupId)`/events`, { period, page }), { events: rowsOf(GroupEvent), pages: number });

export const createEvent = (groupId: string, event: EventFields) => post(at(groupId)`/events`, event);

export const updateEvent = (groupId: string, eventId: string, event: EventFields) =>
  patch(at(groupId)`/events/${eventId}`, event);

export const cancelEvent = (groupId: string, eventId: string) => post(at(groupId)`/events/${eventId}/cancel`);

export const rsvpEvent = (groupId: string, eventId: string, status: RsvpStatus) =>
  post(at(groupId)`/events/${eventId}/rsvp`, { status });

// Insights

export const insights = (groupId: string) => read(get(at(groupId)`/insights`), GroupInsights.entries);

export const memberGrowth = (groupId: string) =>
  read(get(at(groupId)`/insights/growth`), { series: rowsOf(GrowthDay) });

export const topContributors = (groupId: string) =>
  read(get(at(groupId)`/insights/contributors`), { contributors: rowsOf(Contributor) });

export const topPosts = (groupId: string) => read(get(at(groupId)`/insights/top-posts`), { posts: rowsOf(TopPost) });
