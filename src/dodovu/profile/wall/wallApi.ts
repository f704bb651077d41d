import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { settlePosts } from '#/dodovu/feed/settlePosts';
import { type WallKind, WallPage } from './records';

export async function fetchWall(userid: string, viewerId: string, type: WallKind, page: number, signal: AbortSignal) {
  const settle = settlePosts(viewerId);
  const params = { userid, viewerId: viewerId || undefined, type, page, limit: 12 };
  const answer = v.parse(WallPage, (await apiClient.get('/apis/postreel/wall', { params, signal })).data);
  answer.posts.forEach(settle);
  return answer;
}
