import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { maybe, text } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { fetchAds } from '../listingApi';

/** `null` when the answer holds none. */
export async function fetchAccount(email: string, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/auth/getProfile', { params: { email }, signal });
  return v.parse(v.object({ user: maybe(v.object({ name: text, image: text })) }), data).user ?? null;
}

/** The user's live ads, or all that they ever posted. */
export async function fetchOwnAds(which: 'live' | 'all', next: string | number | undefined, signal: AbortSignal) {
  const id = await currentUserId();
  if (!id) return { rows: [] };
  const path =
    which === 'live' ? apiPath`/apis/property/myown-ads/${id}/live` : apiPath`/apis/property/draft/${id}/draft`;
  return fetchAds(path, {}, next, signal);
}
