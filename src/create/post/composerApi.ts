import { apiClient } from '#/core/net/apiClient';
import { messageOf } from '#/core/net/errors';
import { formParts } from '#/core/net/formParts';
import { accepted } from '#/core/net/http';
import type { LocalFile } from '#/platform/filePart';
import type { PostUploadFields } from '../uploadFields';

const named = ({ uri, type }: LocalFile, index: number): LocalFile =>
  type.includes('image')
    ? { uri, name: `file_${index}.jpg`, type: 'image/jpeg' }
    : { uri, name: `file_${index}.mp4`, type: 'video/mp4' };

/** Whether the server says that it has taken the post. */
export async function sendPost(files: LocalFile[], fields: PostUploadFields) {
  const form = await formParts([
    ...files.map((file, index): [string, LocalFile] => ['file', named(file, index)]),
    ...Object.entries(fields).map(([name, value]): [string, string] => [
      name,
      typeof value === 'object' ? JSON.stringify(value) : value,
    ]),
  ]);
  const { data } = await accepted(apiClient.post('/apis/postreel/updatePost', form));
  return messageOf(data) === 'File uploaded and optimized locally successfully';
}
