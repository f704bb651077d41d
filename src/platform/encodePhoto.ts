import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { unreadable } from './pickedMedia';

/** Above it a JPEG only gets larger. */
const FINEST = 0.95;

interface Encoding {
  png?: boolean;
  /** From 0 to 1. */
  quality?: number;
  /** In pixels: a wider photo is scaled down. */
  width?: number;
}

/** Writes a photo anew: upright, and without what the camera noted in its file, such as the place. */
export async function encodePhoto(address: string, { png, quality = 0.9, width }: Encoding = {}) {
  const context = ImageManipulator.manipulate(address);
  if (width) context.resize({ width });
  const image = await context.renderAsync().catch(unreadable);
  const format = png ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await image.saveAsync({ format, compress: Math.min(quality, FINEST) });
  // A decoded photo takes some 50 MB.
  context.release();
  image.release();
  return { uri: saved.uri, width: saved.width, height: saved.height };
}
