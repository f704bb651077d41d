import { beforeEach, expect, test } from 'vitest';
import { storage } from '#/core/storage';
import { appStore } from '#/core/store';
import { accounts, SEED_SECRET } from '../../localserver/auth/accounts';
import { PASSWORD } from '../../localserver/core/people';
import { server } from '#tests/server';
import type { LoginArgs } from './entry/sessionApi';
import { loginUser } from './session';

const { world } = server;
const keys = ['username', 'userdata', 'userinfo', 'token', 'refreshToken'];
const stored = () => Promise.all(keys.map(storage.get));
const nothing = keys.map(() => null);

const answer = (path: string, status: number, body: object) => world.answerNext(path, { status, body });
const signIn = async (args: LoginArgs) => (await appStore.dispatch(loginUser(args))) as { payload: any };

beforeEach(() => storage.remove(...keys));

test('a refusal carries the words of the server and how many tries are left, and stores nothing', async () => {
  const { payload } = await signIn({ email: 'layla@plendi.example', password: 'wrong' });
  expect(payload).toEqual({ message: 'Invalid email or password', attemptsLeft: 4 });
  expect(await stored()).toEqual(nothing);
});

test('a session is stored only after the second step of an account that has one', async () => {
  const { payload } = await signIn({ email: 'noura@plendi.example', password: PASSWORD });
  expect(payload).toMatchObject({ twoFactorRequired: true, challengeToken: expect.any(String) });
  expect(await stored()).toEqual(nothing);

  const { code } = await (await fetch(`${server.url}/test/authenticator?user=noura@plendi.example`)).json();
  await signIn({ challengeToken: payload.challengeToken, code });
  const [username, userdata, userinfo, ...tokens] = await stored();
  expect(username).toBe('noura@plendi.example');
  expect(JSON.parse(userdata!)).toMatchObject({ name: 'Noura Al Mansoori' });
  expect(userinfo).toBe(userdata);
  expect(tokens).toEqual([expect.any(String), expect.any(String)]);
});

test('a refused Google account is reported, and no refresh takes its message away', async () => {
  const { payload } = await signIn({ idToken: 'forged' });
  expect(payload).toEqual({ message: 'Google could not confirm who you are' });
  expect(world.calls.some((call) => call.path === '/apis/auth/refresh-token')).toBe(false);
});

const whole = { message: 'Login successful', token: 't', refreshToken: 'r', usersdata: { _id: 'u' } };

test.each([
  ['no refresh token', { ...whole, refreshToken: undefined }, 'Login successful'],
  ['a user without id', { ...whole, usersdata: { name: 'Layla' } }, 'Login successful'],
  ['another message', { ...whole, message: 'Password expired' }, 'Password expired'],
  ['a challenge without its token', { twoFactorRequired: true }, 'Login failed'],
  ['a list', [], 'Login failed'],
])('an answer with %s signs nobody in', async (_, body, message) => {
  answer('/apis/auth/login', 200, body);
  expect((await signIn({ email: 'layla@plendi.example', password: PASSWORD })).payload).toEqual({ message });
  expect(await stored()).toEqual(nothing);
});

test('an account without an e-mail address is known by its number, though the second step doesn’t send it', async () => {
  const omar = world.findByLogin('+971501234567')!;
  accounts(world).twoFactor.set(omar._id, { secret: SEED_SECRET, recoveryCodes: ['AAAA-2222'], lastStep: 0 });
  const { payload } = await signIn({ email: '+971501234567', password: PASSWORD });
  await signIn({ challengeToken: payload.challengeToken, code: 'AAAA-2222' });
  expect(await storage.get('username')).toBe('+971501234567');
});
