import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { flag, id, maybeText, number, rowsOf, text } from '#/core/net/schemas';
import { Conversation } from '../store/conversation';
import { type ChatKey, ServerChatMessage } from '../store/serverMessage';

const ConversationLookup = v.object({ conversationId: maybeText, disappearingSeconds: number });

/** A private chat has no `conversationId` before its first message. */
export async function lookUpConversation({ partner, type }: Omit<ChatKey, 'me'>) {
  const { data } = await apiClient.get(
    type === 'group'
      ? apiPath`/apis/messaging/groups/${partner}/conversation`
      : apiPath`/apis/messaging/conversations/with/${partner}`,
  );
  return v.parse(ConversationLookup, data);
}

export const setTimer = (conversationId: string, seconds: number) =>
  apiClient.post(apiPath`/apis/messaging/conversations/${conversationId}/disappearing`, { seconds });

const Messages = v.object({ messages: rowsOf(ServerChatMessage), hasMore: flag });

/** Page 1 is the newest. Nobody has written yet where there is no conversation. */
export async function loadHistory(conversationId: string | undefined, params: { page?: number; limit: number }) {
  if (!conversationId) return v.parse(Messages, {});
  const { data } = await apiClient.get(apiPath`/apis/messaging/conversations/${conversationId}/messages`, { params });
  return v.parse(Messages, data);
}

/** The messages that this phone has not received. */
export async function loadMissed({ me, partner, type }: ChatKey) {
  const { data } = await apiClient.post('/apis/mobile-not-get-message', { me, partner, type, convoId: partner });
  return v.parse(Messages, data).messages;
}

const MessageReceipts = v.object({ delivered: rowsOf(id), seen: rowsOf(id) });

export async function loadReceipts(partner: string) {
  const { data } = await apiClient.get('/apis/messaging/receipts', { params: { partner } });
  return v.parse(MessageReceipts, data);
}

export const markRead = (conversationId: string) =>
  apiClient.post(apiPath`/apis/messaging/conversations/${conversationId}/read`, {});

export async function loadConversations(me: string) {
  const { data } = await apiClient.get(apiPath`/apis/conversations/${me}`);
  return v.parse(v.object({ messages: rowsOf(Conversation) }), data).messages;
}

const ChatProfile = v.object({
  name: text,
  image: text,
  bio: text,
  presenceVisible: flag,
  online: flag,
  lastSeen: maybeText,
});
export type ChatProfile = v.InferOutput<typeof ChatProfile>;

export async function loadChatProfile(personId: string) {
  const { data } = await apiClient.get(apiPath`/apis/messaging/profiles/${personId}`);
  return v.parse(v.object({ profile: ChatProfile }), data).profile;
}
