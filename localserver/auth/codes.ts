import { randomInt } from 'node:crypto';
import { refuse } from '../core/request';
import { MINUTE, minutes } from '../core/time';
import type { SentCode, World } from '../core/world';

const secondsUntil = (time: number) => Math.ceil((time - Date.now()) / 1000);

const MOST_WRONG = 5;

/**
 * Refuses a wrong password or code and says how many tries are left; after the last one nothing is tried for a minute.
 * `key` says whose tries are counted.
 */
export function check(
  { wrongTries }: World,
  key: string,
  right: () => unknown,
  status: number,
  message: string,
  lastMessage = message,
) {
  const tries = wrongTries.get(key);
  const locked = tries && tries.count >= MOST_WRONG ? secondsUntil(tries.at + MINUTE) : 0;
  if (locked > 0) refuse(429, 'Too many attempts. Wait a minute and try again.', { retryAfter: locked });
  if (right()) return wrongTries.delete(key);
  const count = tries && tries.count < MOST_WRONG ? tries.count + 1 : 1;
  wrongTries.set(key, { count, at: Date.now() });
  const attemptsLeft = MOST_WRONG - count;
  return refuse(status, attemptsLeft > 2 ? message : lastMessage, { attemptsLeft });
}

// Nothing that is misread for something else.
const LETTERS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
const pick = (length: number, signs: string) => Array.from({ length }, () => signs[randomInt(signs.length)]).join('');

export const randomLetters = (length: number) => pick(length, LETTERS);

/** Sends a code of so many digits to an address or a number, at most one a minute. */
export function sendCode({ sentCodes }: World, to: string, purpose: SentCode['purpose'], digits: number) {
  const last = sentCodes.findLast((one) => one.to === to && one.purpose === purpose);
  const retryAfter = last ? secondsUntil(last.sentAt + MINUTE) : 0;
  if (retryAfter > 0) refuse(429, 'Wait a moment before you ask for another code.', { retryAfter });
  sentCodes.push({
    to,
    purpose,
    code: pick(digits, '0123456789'),
    sentAt: Date.now(),
    expiresAt: Date.now() + minutes(10),
  });
  return { message: 'Code sent', retryAfter: 60 };
}

/** Takes a code that was sent, or refuses it. Each works once, and a newer one replaces it. */
export function takeCode(
  world: World,
  to: string,
  purpose: SentCode['purpose'],
  code: string,
  message = 'That code is not right. Check it and try again.',
) {
  const sent = world.sentCodes.findLast((one) => one.to === to && one.purpose === purpose);
  if (sent && sent.expiresAt < Date.now()) refuse(410, 'That code has expired. Ask for a new one.');
  check(world, `${purpose} ${to}`, () => sent && sent.code === code, 400, message);
  world.sentCodes.splice(world.sentCodes.indexOf(sent!), 1);
}
