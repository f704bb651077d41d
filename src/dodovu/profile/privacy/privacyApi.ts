import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { accepted } from '#/core/net/http';
import { group, maybe, maybeText, number, rowsOf } from '#/core/net/schemas';
import { PersonSummary } from '../records';

/** The audience in force for each area. */
const Effective = v.record(v.string(), maybeText);

const PrivacySettings = v.object({
  /** "public", "private" or "custom". */
  privacy: v.fallback(v.string(), 'public'),
  effective: v.fallback(Effective, {}),
  options: group({ areas: rowsOf(v.string()), audiences: rowsOf(v.string()) }),
  pendingFollowRequests: number,
});
export type PrivacySettings = v.InferOutput<typeof PrivacySettings>;

export const fetchPrivacy = async (userId: string, signal: AbortSignal) =>
  v.parse(PrivacySettings, (await apiClient.get('/apis/privacy/settings', { params: { userId }, signal })).data);

/** Audiences go out alone, or with "custom". */
export interface PrivacyChange {
  privacy?: 'private' | 'public' | 'custom';
  settings?: PrivacySettings['effective'];
}

/** Gives back what is in force now, as far as the server says. */
export async function savePrivacy(userId: string, change: PrivacyChange) {
  const { data } = await accepted(apiClient.post('/apis/privacy/settings', { userId, ...change }));
  return v.parse(group({ privacy: maybeText, effective: maybe(Effective) }), data);
}

export type PeopleMode = 'requests' | 'blocked';

export async function fetchPeople(mode: PeopleMode, userId: string, signal: AbortSignal) {
  const path = mode === 'blocked' ? '/apis/safety/blocked' : '/apis/privacy/follow-requests';
  const { data } = await apiClient.get(path, { params: { userId }, signal });
  return { rows: v.parse(v.object({ rows: rowsOf(PersonSummary) }), data).rows };
}

export const answerRequest = (userId: string, requesterId: string, action: 'accept' | 'reject') =>
  accepted(apiClient.post('/apis/privacy/follow-requests/respond', { userId, requesterId, action }));

export const unblock = (userId: string, targetId: string) =>
  accepted(apiClient.post('/apis/safety/unblock', { userId, targetId }));
