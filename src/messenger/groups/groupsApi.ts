import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { id, maybe, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';
import { Conversation } from '../store/conversation';

const MessengerGroup = v.object({
  _id: id,
  groupName: text,
  groupimage: text,
  membersCount: maybeNumber,
  userinfo: maybe(v.object({ userimage: text })),
});

const Groups = v.object({ groups: rowsOf(MessengerGroup), totalPages: number });

export async function fetchGroups(userId: string, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/voice/getmessengergroup', { params: { userId, page, limit: 10 }, signal });
  const { groups, totalPages } = v.parse(Groups, data);
  return { rows: groups, next: page < totalPages ? page + 1 : undefined };
}

export async function fetchConversations(userId: string, signal: AbortSignal) {
  const { data } = await apiClient.get(apiPath`/apis/conversations/${userId}`, { signal });
  return v.parse(v.object({ messages: rowsOf(Conversation) }), data).messages;
}

export const createGroup = (groupName: string, members: string[]) =>
  apiClient.post('/apis/messaging/groups', { groupName, members });
