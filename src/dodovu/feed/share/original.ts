import { mediaUrl } from '#/core/media/mediaUrl';
import type { DodovuPost } from '../records';

/** What stands for the shared post on its card. */
export function previewOf(post: DodovuPost) {
  const { media, videoUrl } = post;
  const address = mediaUrl(media?.[0] ?? videoUrl);
  const isReel = post.posttype === 'Reel';
  const isVideo = isReel || media?.[0]?.type === 'video' || /\.(mp4|m3u8|mov)($|\?)/i.test(address ?? '');
  const picture = isVideo ? mediaUrl(media?.[0]?.thumbnail || post.thumbnail || post.bannerImage) : address;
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
