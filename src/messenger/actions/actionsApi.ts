import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { flag, maybeText, rowsOf } from '#/core/net/schemas';
import { Reaction } from '../store/message';

/** Gives the message's whole new list of reactions. */
export async function reactTo(serverId: string, emoji: string) {
  const { data } = await accepted(apiClient.post(apiPath`/apis/messaging/messages/${serverId}/react`, { emoji }));
  return v.parse(v.object({ reactions: rowsOf(Reaction) }), data).reactions;
}

/** Gives the time of the edit. */
export async function editMessage(serverId: string, text: string) {
  const { data } = await accepted(apiClient.put(apiPath`/apis/messaging/messages/${serverId}`, { text }));
  return v.parse(v.fallback(v.object({ editedAt: maybeText }), {}), data).editedAt || new Date().toISOString();
}

export type DeleteScope = 'me' | 'everyone';

export const deleteMessage = (serverId: string, userId: string, scope: DeleteScope) =>
  accepted(apiClient.delete(apiPath`/apis/messaging/messages/${serverId}`, { userId, scope }));

/** Says whether the user had reported it before. */
export async function reportMessage(targetId: string, reason: string) {
  const { data } = await apiClient.post('/apis/safety/report', { targetType: 'message', targetId, reason });
  return v.parse(v.fallback(v.object({ duplicate: flag }), { duplicate: false }), data).duplicate;
}
