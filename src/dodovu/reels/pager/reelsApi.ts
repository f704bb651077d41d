import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { flag, maybeNumber, number } from '#/core/net/schemas';
import { tallyAfter } from '#/dodovu/feed/postApi';
import type { PostReactions } from '#/dodovu/feed/records';

export function sendLike(reelId: string, expected: PostReactions) {
  const path = apiPath`/apis/engagement/posts/${reelId}/react`;
  const react = () => (expected.myReaction ? apiClient.post(path, { type: 'like' }) : apiClient.delete(path));
  return tallyAfter(react, expected);
}

export async function checkLiked(reelId: string, viewerId?: string) {
  const { data } = await apiClient.post('/apis/reel/checkliked', { username: viewerId, id: reelId });
  return v.parse(v.object({ liked: flag }), data).liked;
}

const GiftSendResult = v.object({ stars: maybeNumber, coinsSpent: maybeNumber, senderCoins: number });

export async function sendReelGift(reelId: string, giftId: string, userId?: string) {
  const { data } = await accepted(apiClient.post('/apis/reel/gift', { userId, reelId, giftId, quantity: 1 }));
  return v.parse(GiftSendResult, data);
}
