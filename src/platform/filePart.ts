import { File } from 'expo-file-system';
import { Platform } from 'react-native';
import { ownCopy } from './ownCopy';

/** A file that the user chose or the app made, by its address on this device. */
export interface LocalFile {
  uri: string;
  name: string;
  /** Like "image/jpeg". */
  type: string;
}

/** What a form takes in place of the file itself: it is read while it is sent. */
export async function filePart({ uri, name, type }: LocalFile): Promise<Blob> {
  const own = uri.startsWith('content:') ? await ownCopy(uri, `sent_${Date.now()}`) : uri;
  return { uri: own, name, type } as unknown as Blob;
}

/**
 * In bytes. An iPhone holds two copies of what it sends in memory, and ends an app that takes too much. Android counts no
 * further, and would fail only once it has sent all that.
 */
const MOST = Platform.OS === 'ios' ? 500_000_000 : 2 ** 31 - 1;

/** What lies on a server, like a sticker, is small. */
const sizeOf = ({ uri }: LocalFile) => (/^(file|content):/.test(uri) && new File(uri).size) || 0;

/** Whether this device can send all of these in one form. */
export const canSend = (files: LocalFile[]) => files.reduce((sum, file) => sum + sizeOf(file), 0) <= MOST;
