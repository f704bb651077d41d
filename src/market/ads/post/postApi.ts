import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { messageOf } from '#/core/net/errors';
import { formParts } from '#/core/net/formParts';
import { accepted } from '#/core/net/http';
import { id, maybe } from '#/core/net/schemas';
import type { LocalFile } from '#/platform/filePart';
import { ListingAd, type ListingImage } from '../records';
import type { Parts } from './bodies';

/** Makes an ad or saves its first step again. Gives the ad as the server holds it now, if it says so. */
export async function uploadAd(path: string, photos: string[], parts: Parts) {
  const files = photos.map((uri, index): [string, LocalFile] => [
    'images',
    { uri, name: `image${index + 1}.jpg`, type: 'image/jpeg' },
  ]);
  const { data } = await accepted(apiClient.post(path, await formParts([...files, ...Object.entries(parts)])));
  return v.parse(v.object({ ad: maybe(ListingAd) }), data).ad;
}

/** Gives the ad's id. */
export async function saveDetails(path: string, body: object) {
  const { data } = await accepted(apiClient.post(path, body));
  return v.parse(v.object({ data: v.object({ _id: id }) }), data).data._id;
}

const deleteImage = (adId: string, body: object) =>
  accepted(apiClient.post(apiPath`/apis/property/deleteimage/${adId}`, body));

/** Gives the server's words about it. */
export const deletePropertyPhoto = async (adId: string, { _id, image }: ListingImage) =>
  messageOf((await deleteImage(adId, { imageId: _id, imagePath: image })).data);

export const deleteMotorsPhoto = (adId: string, { _id, slNo, image }: ListingImage) =>
  deleteImage(adId, { slNo, imagePath: image, imageid: _id });
