import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { number, rowsOf } from '#/core/net/schemas';
import { PersonSummary } from '#/dodovu/profile/records';

const Followed = v.object({ followers: rowsOf(PersonSummary), totalPages: number });

/** A page of the people whom the user follows. */
export async function fetchFollowed(userId: string, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/reel/myFollowering', { params: { userId, page, limit: 10 }, signal });
  const { followers, totalPages } = v.parse(Followed, data);
  return { rows: followers, next: page < totalPages ? page + 1 : undefined };
}
