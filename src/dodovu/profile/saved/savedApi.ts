import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { accepted } from '#/core/net/http';
import { flag, rowsOf } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { Post } from '#/dodovu/feed/records';
import { settlePosts } from '#/dodovu/feed/settlePosts';

export type SavedKind = 'all' | 'Post' | 'Reel';

export async function fetchSaved(type: SavedKind, page: number, signal: AbortSignal) {
  const settle = settlePosts(await currentUserId());
  const answer = await apiClient.get('/apis/reel/get-save-data-timeline', {
    params: { page, limit: 18, type },
    signal,
  });
  const { data, hasMore } = v.parse(v.object({ data: rowsOf(Post), hasMore: flag }), answer.data);
  data.forEach(settle);
  return { rows: data, next: hasMore ? page + 1 : undefined };
}

export const removeSaved = (reelid: string) => accepted(apiClient.post('/apis/reel/removeSavepost', { reelid }));
