import * as v from 'valibot';
import { BASE_URL } from '#/core/config';
import { isAddress } from '#/core/media/mediaUrl';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { formParts } from '#/core/net/formParts';
import { accepted, deleted } from '#/core/net/http';
import { id, number, rowsOf } from '#/core/net/schemas';
import type { LocalFile } from '#/platform/filePart';

// A picture is known by its file name.

export const addressOf = (name: string) => (isAddress(name) ? name : BASE_URL + apiPath`/uploads/gallery/${name}`);

/** An answer without a list is a failure, not an empty gallery. */
const GalleryPage = v.object({ gallery: v.pipe(v.unknown(), v.check(Array.isArray), rowsOf(id)), totalPages: number });

export async function fetchGallery(userid: string, page: number, signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/gallery/get-gallery', { params: { page, limit: 24, userid }, signal });
  const { gallery, totalPages } = v.parse(GalleryPage, data);
  return { rows: gallery, next: page < totalPages ? page + 1 : undefined };
}

export async function addPicture(userid: string, picture: LocalFile, onProgress: (part: number) => void) {
  const body = await formParts([
    ['gallery', { ...picture, name: picture.name || `gallery_${Date.now()}.jpg` }],
    ['userid', userid],
  ]);
  await accepted(apiClient.post('/apis/gallery/add-gallery', body, { onProgress }));
}

export const deletePicture = (userid: string, imageid: string) =>
  deleted(apiClient.delete('/apis/gallery/delete-gallery', undefined, { params: { userid, imageid } }));
