import { idOf } from '#/core/idOf';
import { isVideoAddress, mediaUrl } from '#/core/media/mediaUrl';
import type { DodovuPost } from '#/dodovu/feed/records';

const MOST_REELS = 310;

/** What a reel shows: without a video or a picture, its text. */
export function mediumOf({ videoUrl, media }: Pick<DodovuPost, 'videoUrl' | 'media'>) {
  const uri = mediaUrl(videoUrl) ?? '';
  const [path] = uri.split('?');
  const isPicture = /\.(png|jpe?g|webp)$/i.test(path);
  // A signed link may have no ending: then the record's type says it.
  const type = uri && !isPicture ? media?.[0]?.type : undefined;
  const kind = isVideoAddress(path) || type === 'video' ? 'video' : isPicture || type === 'image' ? 'picture' : 'text';
  return { uri, kind } as const;
}

export const ownerOf = ({ userInfo, username }: DodovuPost) => userInfo?.userid || idOf(username);

/** A reel that comes again takes the place of the one held; others follow. */
export function mergeReels(reels: DodovuPost[]) {
  const held = new Map<string, DodovuPost>();
  for (const reel of reels) {
    // The feed doesn't tell a reel's stars: those that it was opened with stay.
    const stars = held.get(reel._id)?.stars;
    held.set(reel._id, stars ? { stars, ...reel } : reel);
  }
  return [...held.values()].slice(0, MOST_REELS);
}

/** The sound's name; empty for one that has none. */
export function soundName(sound: unknown) {
  const { musicname, title, name } = sound as Record<string, unknown>;
  return [musicname, title, name].find((one): one is string => typeof one === 'string' && !!one) ?? '';
}

export const segmentsOf = ({ captions }: DodovuPost) => (captions?.status === 'ready' && captions.segments) || [];

export const captionAt = (reel: DodovuPost, seconds: number) =>
  segmentsOf(reel).find(({ start, end }) => start <= seconds && seconds <= end)?.text;

export const isLong = (text: string) => text.length > 80 || /[\r\n]/.test(text);

const units = [
  [1e9, 'B'],
  [1e6, 'M'],
  [1e3, 'K'],
] as const;

export function formatCount(value: number) {
  const count = Math.max(0, Number(value) || 0);
  const unit = units.find(([size]) => count >= size);
  return unit ? (count / unit[0]).toFixed(1) + unit[1] : String(count);
}
