import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { rowsOf } from '#/core/net/schemas';
import { type Parties, ProductChatPage, ProductChatThread } from './records';

export async function fetchThreads(userId: string, signal: AbortSignal) {
  const { data } = await apiClient.get(apiPath`/apis/productchat/product-chat-list/user/${userId}`, { signal });
  return v.parse(rowsOf(ProductChatThread), data);
}

/** A page has the newest message first. Without a page it is the whole conversation, the oldest first. */
export async function fetchMessages({ productId, userId, otherUserId }: Parties, signal: AbortSignal, page?: number) {
  const path = apiPath`/apis/productchat/product-chat/${productId}/${userId}/${otherUserId}`;
  const { data } = await apiClient.get(path, { params: page ? { page, limit: 20 } : {}, signal });
  const answer = v.parse(ProductChatPage, data);
  // The server may begin with either end.
  if (!page) answer.messages.sort((one, other) => one.createdAt.localeCompare(other.createdAt));
  return answer;
}

export const sendMessage = ({ productId, userId, otherUserId }: Parties, message: string) =>
  accepted(
    apiClient.post('/apis/productchat/product-chat-send', {
      productId,
      senderId: userId,
      receiverId: otherUserId,
      message,
    }),
  );
