import { refuse, type SentFile } from '../core/request';
import { saveUploads } from '../core/uploads';
import type { World } from '../core/world';

/** Keeps the one picture that was sent under this name, and gives back its path. */
export function savePicture(world: World, files: SentFile[], field: string) {
  const file = files.find((one) => one.field === field) ?? refuse(400, 'No file arrived');
  if (!file.type.startsWith('image/')) refuse(415, 'Choose a picture');
  return saveUploads(world, [file])[0].url;
}
