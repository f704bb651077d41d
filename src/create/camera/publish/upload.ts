import { freshToken } from '#/core/net/apiClient';
import { directData } from '#/core/net/direct';
import { formParts, type Part } from '#/core/net/formParts';

/**
 * Sends files to the server's media service and gives the answer's body; a refusal rejects. The token is renewed first:
 * nobody wants to send a whole clip only to hear that it has expired.
 */
export async function upload(path: string, parts: Part[], onProgress?: (part: number) => void) {
  const body = await formParts(parts);
  await freshToken();
  return directData(path, { body, bearer: true, onProgress });
}
