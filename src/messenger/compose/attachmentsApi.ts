import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { formParts } from '#/core/net/formParts';
import { rowsOf, text } from '#/core/net/schemas';
import type { LocalFile } from '#/platform/filePart';
import { ChatAttachment } from '../store/message';

const Uploaded = v.object({
  attachments: v.optional(rowsOf(ChatAttachment), []),
  rejected: v.optional(rowsOf(v.object({ reason: text })), []),
});

export async function uploadAttachments(picked: LocalFile[]) {
  const form = await formParts(
    picked.map(({ uri, name, type }) => [
      'file',
      { uri, name: name || 'attachment', type: type || 'application/octet-stream' },
    ]),
  );
  return v.parse(Uploaded, (await apiClient.post('/apis/messaging/attachments', form)).data);
}
