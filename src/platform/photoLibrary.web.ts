import { device } from './device';
import type { LibraryItem, photoLibrary as phone } from './photoLibrary';

/** No browser has a photo library. The local server holds one for each device. */
export const photoLibrary: typeof phone = {
  async page(kind, offset, limit) {
    const query = `device=${await device.id()}&kind=${kind}&offset=${offset}&limit=${limit}`;
    const answer = await fetch(`${globalThis.plendiSettings?.LOCAL_SERVER}/test/photos?${query}`);
    if (!answer.ok) throw new Error(`The photo library answers ${answer.status}`);
    return ((await answer.json()) as { items: LibraryItem[] }).items;
  },
  address: async ({ id }) => id,
};
