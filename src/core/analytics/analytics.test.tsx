import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { direct } from '#/core/net/direct';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { PASSWORD } from '../../../localserver/core/people';
import { server } from '#tests/server';
import { flush, followScreens, trackScreen, trackSearch } from './analytics';

const { world } = server;
const EVENTS = '/apis/profile/analytics/events';
const SESSION = '/apis/profile/analytics/session';

const calls = (path: string) => world.calls.filter((call) => call.path === path);
/** What the server got, batch by batch: the one thing that each event says. */
const batches = () =>
  calls(EVENTS).map(({ body }: any) => body.events.map((event: any) => Object.values(event.props)[0]));

beforeEach(async () => {
  // With nobody signed in, what was left over is dropped.
  await storage.remove('token');
  await flush();
  const { data } = await direct('/apis/auth/login', {
    body: { email: 'layla@plendi.example', password: PASSWORD },
    device: true,
  });
  await storage.set('token', (data as any).token);
  world.calls.length = 1;
});
afterEach(() => void vi.restoreAllMocks());

test('screens and the length of searches go out in the order in which they came, repeats left out', async () => {
  ['Groups', 'Groups', '', 'MyProfile', 'Groups'].forEach(trackScreen);
  [' a ', ' ab '].forEach(trackSearch);
  await flush();
  await flush();
  expect(batches()).toEqual([['Groups', 'MyProfile', 'Groups', 2]]);
});

test('what the server did not take is sent again, but only the newest of it', async () => {
  const names = Array.from({ length: 230 }, (_, index) => `Screen ${index}`);
  names.forEach(trackScreen);
  world.answerNext(EVENTS, { status: 500 });
  await flush();
  await flush();
  expect(batches()).toEqual([names.slice(0, 50), names.slice(30, 80)]);
});

test('what was on its way when the user changed is not sent again', async () => {
  trackScreen('MyWall');
  const release = world.hold(EVENTS, { status: 500 });
  const sending = flush();
  await expect.poll(() => calls(EVENTS).length).toBe(1);
  notifySessionChanged();
  release();
  await sending;
  await flush();
  expect(batches()).toEqual([['MyWall']]);
});

test('a session begins with the first home, after signing in again, and after a long absence', async () => {
  let now = Date.now();
  vi.spyOn(Date, 'now').mockImplementation(() => now);
  const open = (name: string) => useCurrentRoute.setState({ name });
  const appIs = (state: 'visible' | 'hidden') => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  const begun = (count: number) => expect.poll(() => calls(SESSION).length).toBe(count);

  const stop = followScreens();
  ['FirstScreen', 'HomeDodovu', 'Groups', 'HomeDodovu'].forEach(open);
  await begun(1);
  ['AuthScreen', 'HomeDodovu'].forEach(open);
  await begun(2);

  now += 90_000;
  appIs('hidden');
  await expect.poll(() => batches().at(-1)?.at(-1)).toBe(90);
  now += 300_000;
  appIs('visible');
  appIs('hidden');
  now += 300_001;
  appIs('visible');
  await begun(3);
  stop();
  expect(calls(SESSION).at(-1)?.body).toMatchObject({ platform: 'web', screen: expect.stringMatching(/^\d+x\d+@\d/) });
});
