import * as v from 'valibot';
import { requiredText, SHORT_TEXT } from '../core/input';
import type { Call } from '../core/request';
import { minutes } from '../core/time';
import { newId, type Person, roomState, type Session, type World } from '../core/world';
import { check, randomLetters } from './codes';
import type { TwoFactor } from './totp';

/** How somebody signed in. */
export type Method = 'password' | 'google' | 'linked' | 'mobile';

export interface LoginRecord {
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

/** The authenticator key of the seeded accounts with two-factor sign-in. */
export const SEED_SECRET = 'PLENDINOURATWOFACTORSECRETKEY234';

export const newRecoveryCodes = () => Array.from({ length: 10 }, () => `${randomLetters(4)}-${randomLetters(4)}`);

const DEVICES = [
  {
    deviceId: 'seed-phone',
    deviceName: 'Samsung SM-S921B',
    platform: 'android',
    location: 'Abu Dhabi, United Arab Emirates',
  },
  { deviceId: 'seed-tablet', deviceName: 'Apple iPad Air', platform: 'ios', location: 'Dubai, United Arab Emirates' },
];

/** What the server knows of accounts beside the people themselves. */
export const accounts = roomState((world) => {
  const owner = world.people[0]._id;
  const hour = minutes(60);
  const now = Date.now();
  const [phone] = DEVICES;
  world.sessions.push({
    ...phone,
    sid: newId(),
    userId: owner,
    createdAt: now - 30 * 24 * hour,
    lastActiveAt: now - 5 * hour,
    renewals: 0,
  });
  const methods: Method[] = ['password', 'google', 'linked', 'password'];
  return {
    twoFactor: new Map<string, TwoFactor>(
      world.people
        .filter((person) => person.twoFactor)
        .map((person) => [person._id, { secret: SEED_SECRET, recoveryCodes: newRecoveryCodes(), lastStep: 0 }]),
    ),
    /** Sign-ins that wait for their second step, by challenge token. */
    challenges: new Map<string, { userId: string; method: Method; expiresAt: number }>(),
    /** Past sign-ins, the newest first. */
    history: Array.from({ length: 27 }, (_, index): LoginRecord => ({
      ...DEVICES[index % 2],
      _id: newId(),
      userId: owner,
      createdAt: new Date(now - (index * 31 + 20) * hour).toISOString(),
      method: methods[index % 4],
      isNewDevice: index > 24,
    })),
  };
});

/** The signed-in user's own record. */
export function sessionUser({ password, twoFactor, hidden, ...user }: Person) {
  return user;
}

/** The person whose login and password these are. Accounts that don't exist are refused in the same words. */
export function checkLogin(world: World, login: string, password: string) {
  const person = world.findByLogin(login);
  check(
    world,
    login.trim().toLowerCase(),
    () => person?.password && person.password === password,
    401,
    'Invalid email or password',
    'Wrong email, number or password',
  );
  return person!;
}

/** Starts a session on the calling device; one that the device has already for that person goes on. */
export function startSession({ world, headers, device }: Call, person: Person, method: Method) {
  const { history } = accounts(world);
  const now = Date.now();
  const about = {
    deviceId: device,
    deviceName: String(headers['x-device-name'] ?? 'Unknown device').slice(0, SHORT_TEXT),
    platform: String(headers['x-platform'] ?? 'web').slice(0, SHORT_TEXT),
    location: 'Dubai, United Arab Emirates',
  };
  let session = world.sessions.find((one) => device && one.deviceId === device && one.userId === person._id);
  if (!session) {
    session = { ...about, sid: newId(), userId: person._id, createdAt: now, lastActiveAt: now, renewals: 0 };
    world.sessions.push(session);
  }
  const isNewDevice = !history.some((record) => record.userId === person._id && record.deviceId === device);
  history.unshift({
    ...about,
    _id: newId(),
    userId: person._id,
    createdAt: new Date(now).toISOString(),
    method,
    isNewDevice,
  });
  // Whoever had left comes back by signing in.
  delete person.hidden;
  if (method === 'linked') world.tell(person._id, 'deviceLinked');
  return { ...tokensOf(world, session), usersdata: sessionUser(person) };
}

export const tokensOf = (world: World, session: Session) => ({
  token: world.accessToken(session),
  refreshToken: world.refreshToken(session),
});

/** Signs in somebody who has proved who they are, or asks for the second step where the account wants one. */
export function signIn(call: Call, person: Person, method: Method) {
  const { twoFactor, challenges } = accounts(call.world);
  if (!twoFactor.has(person._id)) return { message: 'Login successful', ...startSession(call, person, method) };
  const challengeToken = newId() + newId();
  challenges.set(challengeToken, { userId: person._id, method, expiresAt: Date.now() + minutes(5) });
  return { message: 'Enter your authentication code', twoFactorRequired: true, challengeToken };
}

/** Signs devices out from elsewhere: they are told, and their tokens stop working. */
export function revoke(world: World, sessions: Session[]) {
  for (const userId of new Set(sessions.map((session) => session.userId))) {
    world.tell(userId, 'sessionRevoked', { sids: sessions.map((session) => session.sid) });
  }
  world.endSessions(sessions);
}

const PASSWORD_RULE = 'Choose a password of at least 8 characters with a letter and a number.';

export const newPassword = v.pipe(
  v.string(PASSWORD_RULE),
  v.maxLength(SHORT_TEXT),
  v.check((password) => password.length >= 8 && /[a-z]/i.test(password) && /\d/.test(password), PASSWORD_RULE),
);

export const personName = v.pipe(requiredText('Enter your name', 100), v.minLength(2, 'Enter your name'));

export function newPerson(known: Partial<Person>): Person {
  return {
    _id: newId(),
    name: '',
    email: '',
    mobileno: '',
    password: '',
    image: '',
    bio: '',
    regtype: 'email',
    verifiedBadge: false,
    enteredby: new Date().toISOString(),
    ...known,
  };
}
