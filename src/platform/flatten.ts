import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { LocalFile } from './filePart';

/**
 * What a view shows, as one picture in a temporary file. The view needs `collapsable={false}`. A video in it and the
 * `filter` style don't reach the file on every phone.
 */
export async function flatten(view: View, format: 'jpg' | 'png'): Promise<LocalFile> {
  const path = await captureRef(view, { format, quality: format === 'jpg' ? 0.95 : 1 });
  // iOS gives a bare path.
  const uri = path.startsWith('/') ? `file://${path}` : path;
  return { uri, name: `photo.${format}`, type: format === 'jpg' ? 'image/jpeg' : 'image/png' };
}
