import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { settlePosts } from '#/dodovu/feed/settlePosts';
import { type WallKind, WallPage } from './records';
import { PAGE_SIZE } from './rules';

export async function fetchWall(userid: string, viewerId: string, type: WallKind, page: number, signal: AbortSignal) {
  const settle = settlePosts(viewerId);
  const params = { userid, viewerId: viewerId || undefined, type, page, limit: PAGE_SIZE };
  const answer = v.parse(WallPage, (await apiClient.get('/apis/postreel/wall', { params, signal })).data);
  answer.posts.forEach(settle);
  return answer;
}
