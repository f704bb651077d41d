import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { maybe, number, rowsOf } from '#/core/net/schemas';
import { PersonSummary, ProfileRecord } from './records';

const People = v.object({ users: rowsOf(PersonSummary), totalPages: number, hasMore: v.optional(v.unknown()) });

/** `null` when the answer holds none. */
export async function fetchProfile(id: string, signal?: AbortSignal) {
  const { data } = await apiClient.get('/apis/auth/getProfile', { params: { id }, signal });
  return v.parse(v.object({ user: maybe(ProfileRecord) }), data).user ?? null;
}

export type ConnectionKind = 'followers' | 'following';

/** A page of somebody's followers, or of the people they follow. */
export async function fetchConnections(ownerId: string, kind: ConnectionKind, page: number, signal?: AbortSignal) {
  const { data } = await apiClient.get(apiPath`/apis/profile/${ownerId}/${kind}`, {
    params: { page, limit: 30 },
    signal,
  });
  const { users, hasMore } = v.parse(People, data);
  return { rows: users, next: hasMore ? page + 1 : undefined };
}

/** A page of people whom the viewer doesn't follow yet. */
export async function fetchPeopleToFollow(userId: string, page: number, search?: string, signal?: AbortSignal) {
  const { data } = await apiClient.get('/apis/auth/notInfriends', {
    params: { userId, page, limit: 10, search },
    signal,
  });
  const { users, totalPages } = v.parse(People, data);
  return { rows: users, next: page < totalPages ? page + 1 : undefined };
}
