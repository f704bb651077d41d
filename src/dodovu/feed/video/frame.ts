import type { PostMedia } from '../records';

/** Width by height, between a tall and a wide frame. */
export function frameRatio({ width, height }: PostMedia) {
  return width && height ? Math.min(Math.max(width / height, 0.8), 1.91) : 16 / 9;
}
