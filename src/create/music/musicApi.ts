import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { directData } from '#/core/net/direct';
import { number, rowsOf } from '#/core/net/schemas';
import type { Page } from '#/core/usePagedList';
import { MusicTrack } from '../musicTrack';

const LIBRARY = '/apis/musics/getMusic';
const Answer = v.object({ users: v.optional(rowsOf(MusicTrack), []), totalPages: number });

function pageOf(answer: unknown, page: number): Page<MusicTrack> {
  const { users, totalPages } = v.parse(Answer, answer);
  return { rows: users, next: page < totalPages ? page + 1 : undefined };
}

/** The tracks that can be used. Goes without a token. */
export async function searchMusic(search: string, page: number, signal: AbortSignal): Promise<Page<MusicTrack>> {
  const query = `page=${page}&limit=20${search && `&search=${encodeURIComponent(search)}`}`;
  const { rows, next } = pageOf(await directData(`${LIBRARY}?${query}`, { signal }), page);
  return { rows: rows.filter((track) => track.musicfile && track.status !== 'Inactive'), next };
}

export async function fetchMusicFor(userId: string, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get(LIBRARY, { params: { userId, page, limit: 10 }, signal });
  return pageOf(data, page);
}
