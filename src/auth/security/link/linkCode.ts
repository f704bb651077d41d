import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { latinDigits } from '../../kit/digits';

/** A code with which another phone can sign in to this account, once. */
const LinkCode = v.object({
  /** The text of the QR code. */
  qr: v.string(),
  /** As the user reads and types it. */
  display: v.string(),
  expiresAt: v.nullish(v.string(), ''),
});
export type LinkCode = v.InferOutput<typeof LinkCode>;

export const requestLinkCode = async () => v.parse(LinkCode, (await apiClient.post('/apis/safety/link-code')).data);

/** Whole seconds, never below 0; not a number for a date that can't be read. */
export const secondsLeft = ({ expiresAt }: LinkCode, now = Date.now()) =>
  Math.max(0, Math.round((Date.parse(expiresAt) - now) / 1000));

export const expiryLine = (seconds: number) =>
  seconds > 0
    ? `Expires in ${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`
    : 'Making a new code…';

const PREFIX = /^plendisocial-link:/i;

/** Whether a scanned text is a link code, and not one of the many other things that QR codes say. */
export const isLinkText = (text: string) => PREFIX.test(text);

export const withoutPrefix = (text: string) => text.replace(PREFIX, '');

/** The 8 letters and digits that count, however they were typed or scanned; none when there are more or fewer. */
export function readLinkCode(text: string) {
  const code = latinDigits(withoutPrefix(text))
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '');
  return code.length === 8 ? code : undefined;
}
