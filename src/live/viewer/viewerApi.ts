import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { accepted } from '#/core/net/http';
import { flag, group, rowsOf, text } from '#/core/net/schemas';
import { Gift } from '#/dodovu/reels/giftsApi';
import { streamPath } from '../room/liveApi';

export async function requestSeat(streamId: string) {
  const { data } = await apiClient.post(`${streamPath(streamId)}/seats/request`, { role: 'cohost' });
  return v.parse(group({ success: flag, message: text }), data);
}

/** Empty unless the server lets this viewer send. */
export async function fetchPublishingToken(streamId: string) {
  const { data } = await apiClient.get(`${streamPath(streamId)}/token`);
  const { canPublish, token } = v.parse(group({ canPublish: flag, token: text }), data);
  return canPublish ? token : '';
}

export const leaveSeat = (streamId: string) => apiClient.post(`${streamPath(streamId)}/seats/leave`);

export const postGift = (streamId: string, userId: string, giftId: string) =>
  accepted(apiClient.post(`${streamPath(streamId)}/gift`, { userId, giftId, quantity: 1 }));

export async function fetchRechargeGifts() {
  const { data } = await apiClient.get('/apis/live/get-gifts');
  return v.parse(group({ data: rowsOf(Gift) }), data).data;
}
