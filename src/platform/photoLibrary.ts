import { AssetField, MediaType, Query } from 'expo-media-library';
import { Platform } from 'react-native';

export interface LibraryItem {
  /** The address that `files.copy` reads. */
  id: string;
  kind: 'image' | 'video';
  /** The address of a picture of it. */
  thumbnail: string;
  /** A video's length. */
  seconds?: number;
}

export type LibraryKind = 'all' | LibraryItem['kind'];

const mediaTypes = { all: [MediaType.IMAGE, MediaType.VIDEO], image: [MediaType.IMAGE], video: [MediaType.VIDEO] };

// On Android what was downloaded or received has no time of creation. On iOS marking an old photo as a favourite
// counts as modifying it.
const age = Platform.OS === 'ios' ? AssetField.CREATION_TIME : AssetField.MODIFICATION_TIME;

/** The photos and videos on this device. It needs `permissions.requestPhotos`. */
export const photoLibrary = {
  /** The newest first. Fewer than `limit` at the library's end. */
  async page(kind: LibraryKind, offset: number, limit: number): Promise<LibraryItem[]> {
    const assets = await new Query()
      .within(AssetField.MEDIA_TYPE, mediaTypes[kind])
      .orderBy({ key: age, ascending: false })
      .offset(offset)
      .limit(limit)
      .exeForMetadata();
    return assets.map(({ id, mediaType, duration }) =>
      mediaType === MediaType.VIDEO
        ? { id, kind: 'video', thumbnail: id, seconds: (duration ?? 0) / 1000 }
        : { id, kind: 'image', thumbnail: id },
    );
  },
};
