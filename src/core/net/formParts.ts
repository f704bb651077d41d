import { filePart, type LocalFile } from '#/platform/filePart';

export type Part = [name: string, value: string | number | boolean | LocalFile | null | undefined];

/** A form with files, in the order given. A name may come several times; values that aren't set are left out. */
export async function formParts(parts: Part[]) {
  const form = new FormData();
  for (const [name, value] of parts) {
    if (value === undefined || value === null) continue;
    form.append(name, typeof value === 'object' ? await filePart(value) : String(value));
  }
  return form;
}
