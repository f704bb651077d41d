import { Directory, File, Paths } from 'expo-file-system';
import { Asset } from 'expo-media-library';
import { shareAsync } from 'expo-sharing';
import type { LocalFile } from './filePart';
import { endingOfType, kindAt } from './fileTypes';
import { asLayer } from './layers';
import { ownCopy } from './ownCopy';

const keptFolder = new Directory(Paths.document, 'kept');

/** By its name alone: on iOS the app's folder moves with every update. */
const keptAt = (address: string) => new File(keptFolder, Paths.basename(address));

/** A copy in the cache, so that a download that breaks off leaves nothing where the user looks. */
async function fetchPhoto(address: string, name: string) {
  const file = new File(Paths.cache, `${name}.${kindAt(address).ending}`);
  if (/^(file|content):/i.test(address)) await new File(address).copy(file, { overwrite: true });
  else await File.downloadFileAsync(address, file, { idempotent: true });
  return file;
}

/** Photos and voice notes on this device. Whatever fails rejects. */
export const files = {
  /** Copies a picked photo or a recording to where it outlasts a restart. Gives the address to store, show and play. */
  async keep({ uri, type }: LocalFile): Promise<string> {
    keptFolder.create({ idempotent: true });
    const file = new File(keptFolder, `${Date.now()}-${Math.random().toString(36).slice(2)}.${endingOfType(type)}`);
    await new File(uri).copy(file).catch((error) => {
      // On a full phone half of it has taken the last room.
      files.forget(file.uri);
      throw error;
    });
    return file.uri;
  },

  /** What `keep` gave that address for, ready for `formParts`. */
  kept(address: string): LocalFile {
    const { uri, name } = keptAt(address);
    return { uri, name, type: kindAt(address).type };
  },

  /** Deletes a kept file. Any other address is left alone. */
  forget(address: string) {
    if (!/^file:.*\/kept\/[\w-]+\.\w+$/.test(address)) return;
    const file = keptAt(address);
    if (file.exists) file.delete();
  },

  /** Fetches a file into the cache, in place of an earlier one of that name. Gives its address there. */
  async download(address: string, name: string): Promise<string> {
    return (await File.downloadFileAsync(address, new File(Paths.cache, name), { idempotent: true })).uri;
  },

  copy: ownCopy,

  /** Saves a local or remote photo as `name` with its own ending. The library needs the permission "savePhotos". */
  async savePhoto(address: string, name: string, place: 'library' | 'private') {
    const file = await fetchPhoto(address, name);
    if (place === 'private') return file.move(Paths.document);
    await Asset.create(file.uri);
    file.delete();
  },

  /** Hands a local or remote photo to the share sheet. Closing the sheet is no failure. */
  async sharePhoto(address: string) {
    const file = await fetchPhoto(address, `photo_${Date.now()}`);
    await asLayer(shareAsync(file.uri, { mimeType: kindAt(address).type }));
  },
};
