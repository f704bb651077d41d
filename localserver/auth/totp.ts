import { createHmac, randomBytes } from 'node:crypto';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP = 30_000;
/** Phones' clocks are wrong: codes of the last and of the coming minute count too. */
const DRIFT = 2;

/** The second step that an account asks for at every sign-in. */
export interface TwoFactor {
  /** The key that the server shares with the authenticator. */
  secret: string;
  recoveryCodes: string[];
  /** The step whose code was used last: none works twice. */
  lastStep: number;
}

export const newSecret = () => Array.from(randomBytes(32), (byte) => LETTERS[byte % 32]).join('');

function keyOf(secret: string) {
  const bits = Array.from(secret, (letter) => LETTERS.indexOf(letter).toString(2).padStart(5, '0')).join('');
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

/** The codes that are taken now, by their step. */
export function openCodes({ secret, lastStep }: TwoFactor) {
  const current = Math.floor(Date.now() / STEP);
  const steps = Array.from({ length: 2 * DRIFT + 1 }, (_, index) => current - DRIFT + index).filter(
    (step) => step > lastStep,
  );
  return steps.map((step) => ({ step, code: codeOf(secret, step) }));
}

export function takeAuthenticatorCode(held: TwoFactor, code: string) {
  const found = openCodes(held).find((one) => one.code === code);
  if (found) held.lastStep = found.step;
  return Boolean(found);
}

export function takeRecoveryCode(held: TwoFactor, code: string) {
  const plain = (text: string) => text.toUpperCase().replace(/[^A-Z0-9]/g, '');
  const index = held.recoveryCodes.findIndex((one) => plain(one) === plain(code));
  if (index < 0) return false;
  held.recoveryCodes.splice(index, 1);
  return true;
}
