import type { Medium } from '../feed/model';
import { refuse, type SentFile } from './request';
import { newId, type World } from './world';

/** Of the pictures and videos that the app can show. */
export const endings = new Map(
  Object.entries({
    'image/jpeg': 'jpg',
    'image/png': 'png',
    'image/webp': 'webp',
    'image/gif': 'gif',
    'video/mp4': 'mp4',
    'video/quicktime': 'mov',
    'video/mov': 'mov',
    'video/webm': 'webm',
  }),
);

/** Keeps sent pictures and videos and says where they are. */
export function saveUploads(world: World, files: SentFile[], duration?: number): Medium[] {
  if (!files.length) refuse(400, 'No file arrived');
  return files.map((file) => {
    const ending = endings.get(file.type);
    if (!ending || !file.bytes.length) return refuse(415, 'Only pictures and videos can be posted');
    const url = `uploads/sent/${newId()}.${ending}`;
    world.files.set(url, { type: file.type, bytes: file.bytes });
    return file.type.startsWith('video/')
      ? { type: 'video', url, duration: duration || undefined }
      : { type: 'image', url };
  });
}
