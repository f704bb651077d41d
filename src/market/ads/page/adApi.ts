import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { currentUserId } from '#/core/session/storedUser';
import { SellerInfo } from '../records';

/** Puts the ad into the user's view history. */
export async function recordView(id: string) {
  const userId = await currentUserId();
  if (userId) await apiClient.post('/apis/property/updatepropertyhistory', { userId, id });
}

export async function fetchSeller(userid: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/auth/get-userinfo-id', { params: { userid }, signal });
  return v.parse(v.object({ user: SellerInfo }), data).user;
}
