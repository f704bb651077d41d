import { BASE_URL } from '#/core/config';

export type Reference = string | { url?: unknown; uri?: unknown } | null | undefined;

/** Already an address: a remote one, or a file that the phone or the browser holds. */
export const isAddress = (path: string) => /^(https?|file|data|content|blob):/i.test(path);

/**
 * The address of a picture, clip or sound as the server recorded it; none when there is nothing to show. `folder` is where it
 * lies when only its name was recorded.
 */
export function mediaUrl(reference: Reference | Reference[], folder = ''): string | undefined {
  const one = Array.isArray(reference) ? reference[0] : reference;
  const path = typeof one === 'string' ? one : one?.url || one?.uri;
  if (typeof path !== 'string' || !path) return undefined;
  return isAddress(path) ? path : `${BASE_URL}/${(folder + path).replace(/^\/+/, '')}`;
}

/** By its ending, before any query. */
export const isVideoAddress = (uri: string) => /\.(mp4|m3u8|mov|webm)(\?|$)/i.test(uri);

export default mediaUrl;
