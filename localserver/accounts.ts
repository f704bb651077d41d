import { randomInt } from 'node:crypto';
import { type Call, refuse } from './call';
import { codeOf, openSteps } from './totp';
import { newId, partOf, type Person, type Session, type World } from './world';

export type Method = 'password' | 'google' | 'linked' | 'mobile';

interface LoginRecord {
  _id: string;
  userId: string;
  deviceId: string;
  deviceName: string;
  platform: string;
  location: string;
  createdAt: string;
  method: Method;
  isNewDevice: boolean;
}

export interface TwoFactor {
  secret: string;
  recoveryCodes: string[];
  lastStep: number;
}

/** The authenticator key of the seeded people with two-factor sign-in. */
export const SEED_SECRET = 'PLENDINOURATWOFACTORSECRETKEY234';

/** What the server knows of accounts beside the people themselves. */
export const accounts = partOf((world) => ({
  twoFactor: new Map<string, TwoFactor>(
    world.people.filter((person) => person.twoFactor).map((person) => [person._id, { secret: SEED_SECRET, recoveryCodes: newRecoveryCodes(), lastStep: 0 }]),
  ),
  /** Sign-ins that wait for their second step, by challenge token. */
  challenges: new Map<string, { userId: string; method: Method; expiresAt: number; triesLeft: number }>(),
  /** Wrong passwords by the login that was typed, whether such an account exists or not. */
  wrongPasswords: new Map<string, { count: number; since: number }>(),
  history: [] as LoginRecord[],
}));

export const minutes = (count: number) => count * 60_000;

const secondsUntil = (time: number) => Math.ceil((time - Date.now()) / 1000);

const LETTERS = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';
export const randomText = (length: number, letters = LETTERS) => Array.from({ length }, () => letters[randomInt(letters.length)]).join('');

export function newRecoveryCodes() {
  return Array.from({ length: 10 }, () => `${randomText(4)}-${randomText(4)}`);
}

/** The signed-in user's own record. */
export function sessionUser({ password, twoFactor, hidden, ...user }: Person) {
  return user;
}

const MOST_WRONG_PASSWORDS = 5;
const LOCKED = minutes(1);

/** The person whose login and password these are; refuses otherwise, in the same words for accounts that don't exist. */
export function checkLogin(world: World, login: string, password: unknown) {
  const { wrongPasswords } = accounts(world);
  const key = login.trim().toLowerCase();
  let wrong = wrongPasswords.get(key) ?? { count: 0, since: 0 };
  if (wrong.count >= MOST_WRONG_PASSWORDS) {
    const retryAfter = secondsUntil(wrong.since + LOCKED);
    if (retryAfter > 0) refuse(429, 'Too many attempts. Please wait a minute and try again.', { retryAfter });
    wrong = { count: 0, since: 0 };
  }
  const person = world.findByLogin(login);
  if (person?.password && person.password === password) {
    wrongPasswords.delete(key);
    return person;
  }
  wrongPasswords.set(key, { count: wrong.count + 1, since: Date.now() });
  const attemptsLeft = MOST_WRONG_PASSWORDS - wrong.count - 1;
  return refuse(401, attemptsLeft > 2 ? 'Invalid email or password' : 'That is not right. Check what you typed, or reset your password', { attemptsLeft });
}

/** Starts a session on the calling device. One that the same device held for the same person ends without a word. */
export function startSession({ world, headers, device }: Call, person: Person, method: Method) {
  const { history } = accounts(world);
  const replaced = world.sessions.filter((session) => device && session.deviceId === device && session.userId === person._id);
  world.endSessions(replaced);
  const now = Date.now();
  const session: Session = {
    sid: newId(),
    userId: person._id,
    deviceId: device,
    deviceName: String(headers['x-device-name'] ?? 'Unknown device'),
    platform: String(headers['x-platform'] ?? 'web'),
    location: 'Dubai, United Arab Emirates',
    createdAt: now,
    lastActiveAt: now,
    renewals: 0,
  };
  world.sessions.push(session);
  const { deviceName, platform, location } = session;
  const isNewDevice = !history.some((record) => record.userId === person._id && record.deviceId === device);
  history.unshift({ _id: newId(), userId: person._id, deviceId: device, deviceName, platform, location, createdAt: new Date(now).toISOString(), method, isNewDevice });
  // Signing in is how somebody comes back who had left.
  person.hidden = false;
  return { ...tokensOf(world, session), usersdata: sessionUser(person) };
}

export const tokensOf = (world: World, session: Session) => ({ token: world.accessToken(session), refreshToken: world.refreshToken(session) });

/** Signs a person in who has proved who they are, or asks for the second step where the account wants one. */
export function signIn(call: Call, person: Person, method: Method) {
  const { twoFactor, challenges } = accounts(call.world);
  if (!twoFactor.has(person._id)) return { message: 'Login successful', ...startSession(call, person, method) };
  const challengeToken = newId() + newId();
  challenges.set(challengeToken, { userId: person._id, method, expiresAt: Date.now() + minutes(5), triesLeft: 5 });
  return { message: 'Enter your authentication code', twoFactorRequired: true, challengeToken };
}

/** Whether that is a code of the person's authenticator. It works once. */
export function takeAuthenticatorCode(held: TwoFactor, code: unknown) {
  const step = openSteps(held.lastStep).find((one) => codeOf(held.secret, one) === code);
  if (step === undefined) return false;
  held.lastStep = step;
  return true;
}

export function takeRecoveryCode(held: TwoFactor, code: unknown) {
  const plain = (text: string) => text.toUpperCase().replace(/[^A-Z0-9]/g, '');
  const index = held.recoveryCodes.findIndex((one) => plain(one) === plain(String(code)));
  if (index < 0) return false;
  held.recoveryCodes.splice(index, 1);
  return true;
}
