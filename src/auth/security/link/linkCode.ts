import { clock } from '#/core/clock';
import { latinDigits } from '#/core/digits';

/** A code with which another phone can sign in to this account, once. */
export interface LinkCode {
  /** The text of the QR code. */
  qr: string;
  /** As the user reads and types it. */
  display: string;
  /** By this phone's clock, however wrong that is; not a number for a date that can't be read. */
  expiresAt: number;
}

/** Whole seconds, never below 0. */
export const secondsLeft = ({ expiresAt }: LinkCode, now = Date.now()) =>
  Math.max(0, Math.round((expiresAt - now) / 1000));

export const expiryLine = (seconds: number) => (seconds > 0 ? `Expires in ${clock(seconds)}` : 'Making a new code…');

const PREFIX = /^plendisocial-link:/i;

/** Whether a scanned text is a link code, and not one of the many other things that QR codes say. */
export const isLinkText = (scanned: string) => PREFIX.test(scanned);

export const withoutPrefix = (input: string) => input.replace(PREFIX, '');

/** The 8 letters and digits that count, however they were typed or scanned; none when there are more or fewer. */
export function readLinkCode(input: string) {
  const code = latinDigits(withoutPrefix(input))
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '');
  return code.length === 8 ? code : undefined;
}
