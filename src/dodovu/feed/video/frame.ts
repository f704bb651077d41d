import type { PostMedia } from '../records';

/** Width by height, between a tall and a wide frame. */
export function frameRatio({ width, height }: PostMedia) {
  return width && height ? Math.min(Math.max(width / height, 0.8), 1.91) : 16 / 9;
}

/** "1:00", "62:05". */
export function lengthBadge(duration: number) {
  const seconds = Math.max(0, Math.round(duration) || 0);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}
