import { refuse, type SentFile } from '../core/request';
import { saveUploads } from '../core/uploads';
import type { World } from '../core/world';

/** By its field: the names that a file may have there, and the type that it must be declared with. */
export type FileParts = Record<string, [name: RegExp, type: string]>;

export function onlyParts(files: SentFile[], allowed: FileParts) {
  for (const { field, name, type } of files) {
    const fits = Object.hasOwn(allowed, field) && allowed[field][0].test(name) && allowed[field][1] === type;
    if (!fits) refuse(400, 'A file of this upload isn’t expected');
  }
}

export function fileNamed(files: SentFile[], name: string) {
  const found = files.filter((file) => file.name === name);
  return found.length === 1 ? found[0] : refuse(400, `“${name}” has to be sent once`);
}

const beginnings: [string, RegExp][] = [
  ['image/jpeg', /^ÿØ/],
  ['image/png', /^.PNG/s],
  ['image/gif', /^GIF8/],
  ['image/webp', /^RIFF.{4}WEBP/s],
];

/** The app declares one type for each road, whatever the file holds. None for what is no picture. */
export const pictureTypeOf = ({ bytes }: SentFile) =>
  beginnings.find(([, beginning]) => beginning.test(bytes.toString('latin1', 0, 12)))?.[0];

export function savePicture(world: World, file: SentFile) {
  const type = pictureTypeOf(file) ?? refuse(415, 'That picture can’t be read');
  return saveUploads(world, [{ ...file, type }])[0];
}
