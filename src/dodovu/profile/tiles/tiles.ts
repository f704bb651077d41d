import { mediaUrl } from '#/core/media/mediaUrl';
import type { DodovuPost } from '#/dodovu/feed/records';

/** The picture that stands for a post in a grid; none for one of words alone. */
export const tileUri = ({ thumbnail, media, videoUrl }: DodovuPost) =>
  mediaUrl(thumbnail) ?? mediaUrl(media?.[0]?.thumbnail) ?? mediaUrl(media?.[0]?.url) ?? mediaUrl(videoUrl);

export const isClipAddress = (address = '') => /\.(mp4|m3u8|mov)$/i.test(address.split('?')[0]);

export const isVideo = (post: DodovuPost) =>
  post.posttype === 'Reel' || post.media?.[0]?.type === 'video' || isClipAddress(tileUri(post));

export const firstColor = ({ xbackgroundcolor = '' }: DodovuPost) =>
  // Not at the commas inside "rgb(…)".
  String(xbackgroundcolor)
    .split(/,(?![^(]*\))/)[0]
    .trim() || undefined;

export const COLUMNS = 3;

export const inRows = <Item>(items: Item[], size = COLUMNS) =>
  Array.from({ length: Math.ceil(items.length / size) }, (_, row) => items.slice(row * size, (row + 1) * size));
