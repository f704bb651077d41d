import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { formParts, type Part } from '#/core/net/formParts';
import { WORK_TIMEOUT } from '#/core/net/http';
import { group, id, number, rowsOf, text } from '#/core/net/schemas';

const SavedTemplate = v.object({ id: v.union([id, v.number()]), templateVideoUrl: text, clip: number });
export type SavedTemplate = v.InferOutput<typeof SavedTemplate>;

const SavedPage = group({ templates: v.optional(rowsOf(SavedTemplate), []), totalPages: number });
const Reply = group({ message: text, url: text });

export async function fetchTemplates(userId: string, page: number, signal: AbortSignal) {
  const params = { page, limit: 10 };
  const { data } = await apiClient.get(apiPath`/apis/video/getusertemplate/${userId}`, { params, signal });
  const { templates, totalPages } = v.parse(SavedPage, data);
  return { rows: templates, next: page < totalPages ? page + 1 : undefined };
}

/** Gives the path of the rendered video; nothing when the server can't use the photos. */
export async function uploadImages(photos: string[], durations: number[], userId: string, videoUrl: string) {
  const form = await formParts([
    ...photos.map((uri, index): Part => ['images', { uri, name: `image${index}.jpg`, type: 'image/jpeg' }]),
    ['durations', JSON.stringify(durations)],
    ['userId', userId],
    ['videoUrl', videoUrl],
  ]);
  const { message, url } = v.parse(Reply, (await apiClient.post('/apis/video/convert-image-to-video', form)).data);
  return message === 'Video created successfully' ? url : undefined;
}

/** True when the server has taken the rendered video as a draft. */
export async function submitTemplate(video: string, videoTitle: string, username: string) {
  const body = {
    video,
    videoTitle,
    username,
    tagpeople: [],
    sharegroup: [],
    emojioverlays: [],
    textoverlays: [],
    location: '',
    posttype: 'Reel',
    posttypechild: 'Image and text',
    ispost: 'public',
    status_draft_publish: 'draft',
  };
  // The server works on the video before it answers: a second press would make a second reel.
  const path = '/api/videoprocessing/template-post-to-reel';
  const { data } = await apiClient.post(path, body, { timeout: WORK_TIMEOUT });
  return v.parse(Reply, data).message === 'optimized successfully';
}
