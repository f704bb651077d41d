import type { LocalFile } from './filePart';

/** A photo or a video; `type` says which. */
export interface PickedMedia extends LocalFile {
  width: number;
  height: number;
  /** A video's length. */
  seconds?: number;
}

/** Videos stay as they are. */
export interface PhotoOptions {
  /** From 0 to 1. */
  quality?: number;
  /** In pixels: a larger photo is scaled down. */
  maxSide?: number;
  /** The same by its area, which leaves a long screenshot readable. */
  maxPixels?: number;
  /** What moves stops, as it can't be drawn: on Android it would end the app, or leave the drawing empty. */
  still?: boolean;
}

/** So many of its first bytes tell whether a WebP moves or is transparent. */
export const WEBP_HEADER = 21;

function isSticker(header: Uint8Array) {
  const kind = String.fromCharCode(...header.subarray(12, 16));
  return kind === 'VP8X' ? !!(header[20] & 0b10010) : kind !== 'VP8 ';
}

/**
 * Name, type and size of a photo that has to be encoded anew; nothing when it can go as it is. Of a WebP it needs the
 * `header`.
 */
export function reencoded(
  photo: PickedMedia,
  { maxSide = Infinity, maxPixels = Infinity, still }: PhotoOptions,
  header = new Uint8Array(),
) {
  // It would stop moving, and a sticker would lie on black.
  if (/gif|webp/.test(photo.type) && !still && isSticker(header)) return undefined;
  const { width, height } = photo;
  const scale = Math.min(1, maxSide / Math.max(width, height), Math.sqrt(maxPixels / (width * height)));
  // A PNG stays one, for its transparency. HEIC becomes JPEG: few of those who receive it could show it. A JPEG is always
  // encoded anew, as it may tell where it was taken; so is any other WebP.
  const png = photo.type === 'image/png';
  if (scale === 1 && png) return undefined;
  return {
    name: `${photo.name.replace(/\.\w+$/, '')}.${png ? 'png' : 'jpg'}`,
    type: png ? 'image/png' : 'image/jpeg',
    width: Math.max(1, Math.round(width * scale)),
    height: Math.max(1, Math.round(height * scale)),
  };
}

/** The chosen file is no picture, or a broken one. */
export class UnreadablePhoto extends Error {}

export function unreadable(error: Error): never {
  throw new UnreadablePhoto(error.message);
}
