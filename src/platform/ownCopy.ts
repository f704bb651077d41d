import { File, Paths } from 'expo-file-system';

/** What the phone's pickers, the photo encoder and `ownCopy` put into the cache. */
const copies = /^(ImagePicker|DocumentPicker|ImageManipulator|(reel_pick|sent)_.*)$/;

/** A phone would keep those of former runs until it is short of room. */
async function forgetCopies() {
  for (const entry of Paths.cache.list()) if (copies.test(entry.name)) entry.delete();
}
// As the app starts: later on some may be in use.
forgetCopies().catch(() => undefined);

/**
 * Copies into the cache what the phone only lends: photos and videos of its library, files of a cloud drive. Gives the
 * copy's address.
 */
export async function ownCopy(address: string, name: string) {
  // The newer `File.copy` can't read an iPhone's library, and takes for empty what a cloud drive sends bit by bit.
  const { copyAsync } = await import('expo-file-system/legacy');
  const { uri } = new File(Paths.cache, name);
  await copyAsync({ from: address, to: uri }).catch(() => {
    throw new Error('Could not open that file');
  });
  return uri;
}
