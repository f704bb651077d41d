import { beforeEach, expect, test, vi } from 'vitest';
import { registerPushToken } from '#/core/push/registerPushToken';
import { dropLeftToken } from '#/core/push/unregisterPushToken';
import { endSession } from '#/core/session/endSession';
import { notifySessionChanged } from '#/core/session/interactions';
import { useKnownUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { PASSWORD } from '../../../localserver/core/people';
import { server } from '#tests/server';
import { apiClient, freshToken } from './apiClient';
import { direct, directData } from './direct';
import { HttpError, isDropped } from './http';
import { refreshSession } from './refreshSession';

const { world } = server;
const expireTokens = () => world.sessions.forEach((session) => (session.renewals += 1));

const path = '/apis/auth/verifyToken';
const calls = (to: string) => world.calls.filter((call) => call.path === to).length;
const refuse = (status: number, page?: string) => world.answerNext('/apis/auth/refresh-token', { status, page });

beforeEach(async () => {
  const { data } = await direct('/apis/auth/login', {
    body: { email: 'layla@plendi.example', password: PASSWORD },
    device: true,
  });
  const { token, refreshToken, usersdata } = data as any;
  await storage.setMany({ token, refreshToken, userdata: JSON.stringify(usersdata), fcmtoken: 'push' });
  notifySessionChanged();
  await expect.poll(() => useKnownUser.getState().user?._id).toBe(usersdata._id);
  world.calls.length = 1;
});

test('calls that find the token expired share one refresh and are each sent once more', async () => {
  expireTokens();
  const answers = await Promise.all([1, 2, 3].map(() => apiClient.get(path)));
  expect(answers.map((answer) => answer.status)).toEqual([200, 200, 200]);
  expect(calls('/apis/auth/refresh-token')).toBe(1);
  expect(calls(path)).toBe(6);
});

test.each([undefined, '', 'Forbidden'])('a refused refresh ends the session, whether it says %j', async (words) => {
  expireTokens();
  refuse(403, words);
  await expect(apiClient.get(path)).rejects.toMatchObject({ status: 401 });
  expect(await Promise.all(['token', 'refreshToken', 'userdata'].map(storage.get))).toEqual([null, null, null]);
});

test.each([
  [500, undefined],
  [403, '<!DOCTYPE html>\n<title>Access denied</title>'],
])('a refresh that fails otherwise keeps the session: %i, %j', async (status, page) => {
  expireTokens();
  refuse(status, page);
  await expect(apiClient.get(path)).rejects.toMatchObject({ status: 401 });
  expect(await storage.get('refreshToken')).toBeTruthy();
});

test.each([
  [undefined, 'push'],
  [0, null],
  [401, null],
])('after a log-out that the server answers with %s the push token is %j', async (status, left) => {
  if (status !== undefined) world.answerNext('/apis/notification/unregister-token', { status });
  await endSession();
  await dropLeftToken();
  expect(await storage.get('fcmtoken')).toBe(left);
});

test('who comes back to the app while it logs them out isn’t registered for pushes again', async () => {
  const release = world.hold('/apis/notification/unregister-token');
  const ended = endSession();
  await expect.poll(() => world.switches).toEqual([]);
  const registered = registerPushToken();
  await dropLeftToken();
  release();
  await ended;
  expect(await registered).toBe(false);
  expect(world.callsTo('/apis/notification/register-token')).toEqual([]);
});

test('whoever has tokens that can’t be read can still log out', async () => {
  const { get } = storage;
  vi.spyOn(storage, 'get').mockImplementation((key) =>
    ['token', 'refreshToken'].includes(key) ? Promise.reject(new Error('Could not decrypt the value')) : get(key),
  );
  await endSession();
  vi.restoreAllMocks();
  expect(await Promise.all(['token', 'refreshToken', 'userdata'].map(storage.get))).toEqual([null, null, null]);
});

test.each([
  ['OK', 'done'],
  ['<html>We’ll be back soon</html>', 502],
])('%s with status 200 counts as %s, with a session and without one', async (page, outcome) => {
  world.answerNext(path, { status: 200, page, times: 2 });
  const outcomes = [apiClient.get, directData].map((ask) =>
    ask(path).then(
      () => 'done',
      (error) => error.status,
    ),
  );
  expect(await Promise.all(outcomes)).toEqual([outcome, outcome]);
});

test('an upload whose answer is lost fails for the user to hear of, and is not called off', async () => {
  const release = world.hold('/apis/posting/media/upload');
  const upload = apiClient.post('/apis/posting/media/upload', new FormData(), { timeout: 100 });
  await expect(upload).rejects.toBeInstanceOf(HttpError);
  release();
});

test.each([
  ['answers arrive for a user who has only saved their profile', (user: string | null) => user, 'arrived'],
  ['nothing arrives after a log-out', () => null, 'dropped'],
  ['nothing arrives for the next user', () => '{"_id":"next"}', 'dropped'],
])('of calls under way when the session changes, %s', async (_, next, outcome) => {
  const release = world.hold(path, { times: 2 });
  const asked = [apiClient.get(path), freshToken()].map((call) =>
    call.then(
      () => 'arrived',
      (error) => isDropped(error) && 'dropped',
    ),
  );
  await expect.poll(() => world.switches).toEqual([]);
  const user = next(await storage.get('userdata'));
  await (user ? storage.set('userdata', user) : storage.remove('userdata'));
  notifySessionChanged();
  release();
  expect(await Promise.all(asked)).toEqual([outcome, outcome]);
});

test.each([
  ['a new token', undefined],
  ['a refusal', 403],
])('%s for the former user leaves the next one signed in', async (_, status) => {
  if (status) refuse(status);
  const outcome = refreshSession();
  await storage.setMany({ token: 'next', refreshToken: 'next', userdata: '{"_id":"next"}' });
  expect(await outcome).toBe('unavailable');
  expect(calls('/apis/auth/refresh-token')).toBe(1);
  expect(await storage.get('token')).toBe('next');
});
