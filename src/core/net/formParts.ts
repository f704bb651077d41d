import { canSend, filePart, type LocalFile } from '#/platform/filePart';
import { HttpError } from './http';

export type Part = [name: string, value: string | number | boolean | LocalFile | null | undefined];

/**
 * A form with files, in the order given. A name may come several times; values that aren't set are left out. Files that
 * this device can't send are refused as a server would.
 */
export async function formParts(parts: Part[]) {
  const files = parts.flatMap(([, value]) => (value && typeof value === 'object' ? value : []));
  if (!canSend(files)) throw new HttpError('Too large to send', 413, { message: 'That file is too large' });
  const form = new FormData();
  for (const [name, value] of parts) {
    if (value === undefined || value === null) continue;
    form.append(name, typeof value === 'object' ? await filePart(value) : String(value));
  }
  return form;
}
