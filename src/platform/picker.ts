import { getDocumentAsync } from 'expo-document-picker';
import { File, FileMode } from 'expo-file-system';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  VideoExportPreset,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { keepAwake } from './awake';
import { encodePhoto } from './encodePhoto';
import type { LocalFile } from './filePart';
import { asLayer } from './layers';
import { permissions } from './permissions';
import { usePreparing } from './preparing';
import { type PhotoOptions, type PickedMedia, reencoded, unreadable, WEBP_HEADER } from './pickedMedia';

export interface LibraryOptions extends PhotoOptions {
  /** Photos unless told. */
  kind?: 'photos' | 'videos' | 'both';
  /** How many at most; one unless told. */
  limit?: number;
  /** Told of each photo that can't be read, which is then left out. Without it the first one rejects. */
  onUnreadable?: (error: Error) => void;
}

const mediaTypes = { photos: ['images'], videos: ['videos'], both: ['images', 'videos'] } as const;

function headerOf(uri: string) {
  const file = new File(uri).open(FileMode.ReadOnly);
  const header = file.readBytes(WEBP_HEADER);
  file.close();
  return header;
}

async function read(asset: ImagePickerAsset, options: PhotoOptions): Promise<PickedMedia> {
  const { uri, width, height } = asset;
  const name = asset.fileName || uri.split('/').pop()!;
  if (asset.type === 'video')
    return { uri, name, type: asset.mimeType || 'video/mp4', width, height, seconds: (asset.duration ?? 0) / 1000 };
  const photo = { uri, name, type: asset.mimeType || 'image/jpeg', width, height };
  const wanted = reencoded(photo, options, photo.type === 'image/webp' ? headerOf(uri) : undefined);
  if (!wanted) return photo;
  const scaled = wanted.width < width ? wanted.width : undefined;
  const png = wanted.type === 'image/png';
  return { ...wanted, ...(await encodePhoto(uri, { png, quality: options.quality, width: scaled })) };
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
    // An iPhone converts videos once its picker has closed, and breaks off when it locks itself.
    const letSleep = keepAwake();
    usePreparing.setState(kind !== 'photos' && Platform.OS === 'ios');
    const page = launchImageLibraryAsync({
      mediaTypes: [...mediaTypes[kind]],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      orderedSelection: true,
      // Below 1 Android would compress the photo a second time, and turn a GIF into a still picture.
      quality: 1,
      // iOS would hand out HEVC, which many of those who watch can't play, and nothing that lies in its cloud.
      ...(kind !== 'photos' && { videoExportPreset: VideoExportPreset.H264_1920x1080 }),
    });
    const { assets } = await asLayer(page).finally(() => {
      letSleep();
      usePreparing.setState(false);
    });
    const picked = [];
    for (const asset of assets ?? []) picked.push(await read(asset, options).catch(onUnreadable));
    return picked.filter((one) => !!one);
  },

  /** One photo from the back camera, not saved to the library. Asks for the permission itself. */
  async camera(options: PhotoOptions = {}): Promise<PickedMedia | undefined> {
    if (!(await permissions.request('camera'))) throw new Error('Please enable camera access in settings.');
    const { assets } = await asLayer(launchCameraAsync({ quality: 1 }));
    return assets?.[0] && read(assets[0], options);
  },

  /** One file, of any type unless told. */
  async document(kind?: 'audio' | 'video'): Promise<LocalFile | undefined> {
    // Android would copy it on the thread that draws, for as long as a cloud drive takes. `filePart` does that instead.
    const copyToCacheDirectory = Platform.OS === 'ios';
    const { assets } = await asLayer(getDocumentAsync({ type: `${kind ?? '*'}/*`, copyToCacheDirectory }));
    const file = assets?.[0];
    return file && { uri: file.uri, name: file.name, type: file.mimeType || 'application/octet-stream' };
  },
};
