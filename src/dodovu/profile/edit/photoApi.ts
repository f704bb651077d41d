import * as v from 'valibot';
import { freshToken } from '#/core/net/apiClient';
import { directData } from '#/core/net/direct';
import { formParts } from '#/core/net/formParts';
import { group, maybe, maybeText } from '#/core/net/schemas';
import { SessionUser } from '#/core/session/storedUser';
import type { LocalFile } from '#/platform/filePart';

/** The server finds the account by `email`. */
export async function uploadPhoto(email: string, photo: LocalFile) {
  const body = await formParts([
    ['email', email],
    ['images', photo],
  ]);
  await freshToken();
  const data = await directData('/apis/auth/updateProfileImageaws', { body, bearer: true });
  return v.parse(group({ userdata: maybe(SessionUser), image: maybeText }), data);
}
