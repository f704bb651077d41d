/*
 * Fetches one page of broadcasts, checks its shape and works out which page comes next.
 */
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { number, rowsOf } from '#/core/net/schemas';
import { LiveStream } from '../room/records';

/**
 * Any `success` other than true makes the parse throw, so the list sees a failed load.
 */
const LiveStreamPage = v.object({
  success: v.literal(true),
  data: rowsOf(LiveStream),
  currentPage: number,
  totalPages: number,
});

export async function fetchLiveStreams(page: string | number = 1, signal: AbortSignal) {
  const answer = await apiClient.get('/apis/live/get-live-stream', { params: { page, limit: 2 }, signal });
  const { data, currentPage, totalPages } = v.parse(LiveStreamPage, answer.data);
  // Page 2 of 3 gives 3, and page 3 gives undefined. An empty page ends the list too, whatever the
  // total.
  return { rows: data, next: data.length && currentPage < totalPages ? currentPage + 1 : undefined };
}
