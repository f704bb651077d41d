import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, rowsOf } from '#/core/net/schemas';
import { Post } from '#/dodovu/feed/records';

export type SavedKind = 'all' | 'Post' | 'Reel';

export async function fetchSaved(type: SavedKind, page: number, signal: AbortSignal) {
  const answer = await apiClient.get('/apis/reel/get-save-data-timeline', {
    params: { page, limit: 18, type },
    signal,
  });
  const { data, hasMore } = v.parse(v.object({ data: rowsOf(Post), hasMore: flag }), answer.data);
  return { rows: data, next: hasMore ? page + 1 : undefined };
}

export const removeSaved = (reelid: string) => apiClient.post('/apis/reel/removeSavepost', { reelid });
