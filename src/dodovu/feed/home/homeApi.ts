import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, number, rowsOf } from '#/core/net/schemas';
import { Person, Post, type StoryRing } from '../records';
import { settlePosts } from '../settlePosts';

const Ring = v.looseObject({ user: Person, isMine: flag, unseen: number, items: rowsOf(Post) });

/** Current stories by author, in the server's order. */
export async function fetchStoryRings(userId?: string): Promise<StoryRing[]> {
  const { data } = await apiClient.get('/apis/feed/stories', { params: { userId } });
  return v.parse(v.object({ rings: rowsOf(Ring) }), data).rings;
}

/** The newest reels, as many as the rail shows. */
export async function fetchNewestReels(userid?: string) {
  const settle = settlePosts(userid);
  const { data } = await apiClient.get('/apis/reel/getReelFeed', { params: { page: 1, limit: 10, userid } });
  const { reels } = v.parse(v.object({ reels: rowsOf(Post) }), data);
  reels.forEach(settle);
  return reels;
}
