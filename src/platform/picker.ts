import { getDocumentAsync } from 'expo-document-picker';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode as Representation,
} from 'expo-image-picker';
import type { LocalFile } from './filePart';
import { permissions } from './permissions';
import { type PhotoOptions, type PickedMedia, reencoded, unreadable } from './pickedMedia';

export interface LibraryOptions extends PhotoOptions {
  /** Photos unless told. */
  kind?: 'photos' | 'videos' | 'both';
  /** How many at most; one unless told. */
  limit?: number;
  /** Told of each photo that can't be read, which is then left out. Without it the first one rejects. */
  onUnreadable?: (error: Error) => void;
}

const mediaTypes = { photos: ['images'], videos: ['videos'], both: ['images', 'videos'] } as const;

async function read(asset: ImagePickerAsset, options: PhotoOptions): Promise<PickedMedia> {
  const { uri, width, height } = asset;
  const name = asset.fileName || uri.split('/').pop()!;
  if (asset.type === 'video')
    return { uri, name, type: asset.mimeType || 'video/mp4', width, height, seconds: (asset.duration ?? 0) / 1000 };
  const photo = { uri, name, type: asset.mimeType || 'image/jpeg', width, height };
  const wanted = reencoded(photo, options);
  if (!wanted) return photo;
  const context = ImageManipulator.manipulate(uri);
  if (wanted.width < width) context.resize({ width: wanted.width });
  const image = await context.renderAsync().catch(unreadable);
  const format = wanted.type === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await image.saveAsync({ format, compress: options.quality ?? 0.9 });
  // A decoded photo takes some 50 MB.
  context.release();
  image.release();
  return { ...wanted, uri: saved.uri, width: saved.width, height: saved.height };
}

/**
 * What the user chooses from the phone. Cancelling gives nothing, a failure rejects. The system may clear these files
 * away later: what isn't sent at once goes through `files.keep`.
 */
export const picker = {
  /** Photos and videos, in the order chosen. Needs no permission. */
  async library({ kind = 'photos', limit = 1, onUnreadable = unreadable, ...options }: LibraryOptions = {}): Promise<
    PickedMedia[]
  > {
    // To the phone a limit of 0 means "any number".
    if (limit < 1) return [];
    const { assets } = await launchImageLibraryAsync({
      mediaTypes: [...mediaTypes[kind]],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
      // Below 1 Android would compress the photo a second time, and turn a GIF into a still picture.
      quality: 1,
      // iOS would hand out HEVC, which many of those who watch can't play.
      ...(kind !== 'photos' && { preferredAssetRepresentationMode: Representation.Compatible }),
    });
    const picked = [];
    for (const asset of assets ?? []) picked.push(await read(asset, options).catch(onUnreadable));
    return picked.filter((one) => !!one);
  },

  /** One photo from the back camera, not saved to the library. Asks for the permission itself. */
  async camera(options: PhotoOptions = {}): Promise<PickedMedia | undefined> {
    if (!(await permissions.request('camera'))) throw new Error('Please enable camera access in settings.');
    const { assets } = await launchCameraAsync({ quality: 1 });
    return assets?.[0] && read(assets[0], options);
  },

  /** One file, of any type unless told. */
  async document(kind?: 'audio' | 'video'): Promise<LocalFile | undefined> {
    const file = (await getDocumentAsync({ type: `${kind ?? '*'}/*` })).assets?.[0];
    return file && { uri: file.uri, name: file.name, type: file.mimeType || 'application/octet-stream' };
  },
};
