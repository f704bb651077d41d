import { type PhotoOptions, type PickedMedia, reencoded, unreadable, WEBP_HEADER } from './pickedMedia';
import type { picker as phone } from './picker';

const accepted = { photos: 'image/*', videos: 'video/*', both: 'image/*,video/*' };

const choose = (attributes: { accept?: string; multiple?: boolean; capture?: string }) =>
  new Promise<File[]>((chosen) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', hidden: true, ...attributes });
    const close = () => {
      input.remove();
      chosen([...(input.files ?? [])]);
    };
    input.addEventListener('change', close);
    input.addEventListener('cancel', close);
    document.body.append(input);
    input.click();
  });

const localFile = (file: File) => ({
  uri: URL.createObjectURL(file),
  name: file.name,
  type: file.type || 'application/octet-stream',
});

function readVideo(file: File) {
  const local = localFile(file);
  const video = document.createElement('video');
  return new Promise<PickedMedia>((resolve) => {
    // A video that this browser can't play can still be sent.
    video.onloadedmetadata = video.onerror = () => {
      const seconds = Number.isFinite(video.duration) ? video.duration : 0;
      resolve({ ...local, width: video.videoWidth, height: video.videoHeight, seconds });
    };
    Object.assign(video, { preload: 'metadata', src: local.uri });
  });
}

async function readPhoto(file: File, options: PhotoOptions): Promise<PickedMedia> {
  const image = await createImageBitmap(file).catch(unreadable);
  const photo = { ...localFile(file), width: image.width, height: image.height };
  const header = new Uint8Array(await file.slice(0, WEBP_HEADER).arrayBuffer());
  const wanted = reencoded(photo, options, header);
  if (!wanted) return photo;
  URL.revokeObjectURL(photo.uri);
  const canvas = new OffscreenCanvas(wanted.width, wanted.height);
  const context = Object.assign(canvas.getContext('2d')!, { imageSmoothingQuality: 'high' });
  context.drawImage(image, 0, 0, wanted.width, wanted.height);
  const blob = await canvas.convertToBlob({ type: wanted.type, quality: options.quality ?? 0.9 });
  return { ...wanted, uri: URL.createObjectURL(blob) };
}

/** All three are the browser's file chooser, which knows no limit but one: who asks for several may get more. */
export const picker: typeof phone = {
  async library({ kind = 'photos', limit = 1, onUnreadable = unreadable, ...options } = {}) {
    if (limit < 1) return [];
    const files = await choose({ accept: accepted[kind], multiple: limit > 1 });
    const read = (file: File) => (file.type.startsWith('video/') ? readVideo(file) : readPhoto(file, options));
    const picked = await Promise.all(files.map((file) => read(file).catch(onUnreadable)));
    return picked.filter((one) => !!one);
  },

  async camera(options = {}) {
    const [file] = await choose({ accept: accepted.photos, capture: 'environment' });
    return file && readPhoto(file, options);
  },

  async document(kind) {
    const [file] = await choose(kind ? { accept: `${kind}/*` } : {});
    return file && localFile(file);
  },
};
