import { messageOf } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { alert } from '#/core/tell';

export const UPLOAD_FAILED = 'Failed to upload property';

/** A refusal in the server's words, or as `refused`; `unread` is for no answer, or one that makes no sense. */
export const alertUnsaved = (error: unknown, unread = UPLOAD_FAILED, refused = unread) =>
  alert('Error', error instanceof HttpError && error.status ? messageOf(error.data) || refused : unread);
