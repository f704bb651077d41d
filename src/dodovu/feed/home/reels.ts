import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import type { DodovuPost } from '../records';

const Reel = v.custom<DodovuPost>((reel) => !!(reel as DodovuPost | null)?._id);
const Answer = v.object({ reels: v.fallback(v.array(Reel), []) });

/** The newest reels, as many as the rail shows. */
export async function loadReels(userid: string) {
  const { data } = await apiClient.get('/apis/reel/getReelFeed', { params: { page: 1, limit: 10, userid: userid || undefined } });
  return v.parse(Answer, data).reels;
}

export const isVideo = (address: string) => /\.(mp4|mov|webm|avi|m3u8)$/i.test(address.split('?')[0]);
