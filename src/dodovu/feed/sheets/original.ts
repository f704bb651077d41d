import type { DodovuPost } from '../records';

/** The address of a medium or picture, in whichever form it was recorded. */
export function absolute(value: unknown, base: string) {
  const record = (value ?? {}) as { url?: unknown; uri?: unknown };
  const path = typeof value === 'string' ? value : record.url || record.uri;
  if (typeof path !== 'string' || !path) return undefined;
  return /^(https?|file|data):/.test(path) ? path : `${base}/${path.replace(/^\/+/, '')}`;
}

/** What stands for the shared post on its card. */
export function previewOf(post: DodovuPost, base: string) {
  const { media, videoUrl } = post;
  const medium = media?.[0] ?? (Array.isArray(videoUrl) ? videoUrl[0] : videoUrl);
  const address = absolute(medium, base);
  const isReel = post.posttype === 'Reel';
  const isVideo = isReel || media?.[0]?.type === 'video' || /\.(mp4|m3u8|mov)($|\?)/i.test(address ?? '');
  const picture = isVideo ? absolute(media?.[0]?.thumbnail || post.thumbnail || post.bannerImage, base) : address;
  return { isReel, isVideo, picture };
}

/** How long ago a post was published, as short as can be. */
export function ageOf(time: string | null | undefined, now: number) {
  const then = new Date(time ?? '');
  const seconds = Math.max(0, Math.floor((now - then.getTime()) / 1000));
  if (Number.isNaN(seconds)) return '';
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return 'just now';
  if (hours < 1) return `${minutes}m ago`;
  if (days < 1) return `${hours}h ago`;
  if (days === 1) return 'yesterday';
  if (days < 7) return `${days} days ago`;
  if (days < 35) return `${Math.floor(days / 7)}w ago`;
  return then.toLocaleDateString();
}
