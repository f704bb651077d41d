import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { rowsOf } from '#/core/net/schemas';
import { Post } from '../records';

export const reelsKey = (userId: string) => [userId, 'reels rail'];

/** The newest reels, as many as the rail shows. */
export async function loadReels(userid: string) {
  const { data } = await apiClient.get('/apis/reel/getReelFeed', {
    params: { page: 1, limit: 10, userid: userid || undefined },
  });
  return v.parse(v.object({ reels: rowsOf(Post) }), data).reels;
}

export const isVideo = (address: string) => /\.(mp4|mov|webm|avi|m3u8)$/i.test(address.split('?')[0]);
