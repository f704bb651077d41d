import { createHmac, randomBytes } from 'node:crypto';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP = 30_000;
/** Phones' clocks are wrong: codes of a minute ago and of the coming minute count too. */
const DRIFT = 2;

export const newSecret = () => Array.from(randomBytes(32), (byte) => LETTERS[byte % 32]).join('');

function keyOf(secret: string) {
  const bits = [...secret].map((letter) => LETTERS.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from(bits.match(/.{8}/g)!.map((byte) => parseInt(byte, 2)));
}

/** The 6 digits that an authenticator shows in that step of 30 seconds. */
export function codeOf(secret: string, step: number) {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const hash = createHmac('sha1', keyOf(secret)).update(counter).digest();
  const offset = hash[19] & 15;
  return String((hash.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

/** The steps whose codes are taken now; each works once, so only those after the last one used. */
export function openSteps(lastUsed: number, now = Date.now()) {
  const current = Math.floor(now / STEP);
  return Array.from({ length: 2 * DRIFT + 1 }, (_, index) => current - DRIFT + index).filter((step) => step > lastUsed);
}
