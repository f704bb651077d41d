import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { id, maybe, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';

const MessengerGroup = v.object({
  _id: id,
  groupName: text,
  groupimage: text,
  membersCount: maybeNumber,
  userinfo: maybe(v.object({ userimage: text })),
});

const Groups = v.object({ groups: rowsOf(MessengerGroup), totalPages: number });

export async function fetchGroups(userId: string, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/voice/getmessengergroup', {
    params: { userId, page, limit: 10 },
    signal,
  });
  const { groups, totalPages } = v.parse(Groups, data);
  return { rows: groups, next: page < totalPages ? page + 1 : undefined };
}

export const createGroup = (groupName: string, members: string[]) =>
  apiClient.post('/apis/messaging/groups', { groupName, members });
