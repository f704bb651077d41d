import type { DodovuPost } from '../records';

export interface Picture {
  url: string;
  width?: number | null;
  height?: number | null;
}

/** Told by its address: a video among pictures. */
export const isClip = (url: string) => /\.mp4$/i.test(url);

const isPicture = (url: string) => /\.(jpe?g|png|gif|webp)$/i.test(url.split('?')[0]);

/** The pictures of a post in order, in their sizes where those are known. */
export function picturesOf({ videoUrl, media = [] }: DodovuPost): Picture[] {
  if (!Array.isArray(videoUrl)) return [];
  return videoUrl.flatMap((url) => {
    const { type, width, height } = media.find((one) => one.url === url) ?? {};
    return url && (type === 'image' || isPicture(url)) ? { url, width, height } : [];
  });
}
