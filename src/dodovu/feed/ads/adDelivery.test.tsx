import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { BASE_URL } from '#/core/config';
import { direct } from '#/core/net/direct';
import { storage } from '#/core/storage';
import { PASSWORD } from '../../../../localserver/core/people';
import { server } from '#tests/server';
import {
  adDestination,
  adMedia,
  fetchFeedAds,
  flushAdEvents,
  reportImpression,
  reportVideoProgress,
  resetImpressionGuard,
  trackAdEvent,
} from '../adDelivery';

const { world } = server;
const eventsPath = '/apis/ads/v2/events';
const batches = () =>
  world.calls
    .filter((call) => call.path === eventsPath)
    .map((call) => (call.body as { events: { deliveryId: string; eventType: string }[] }).events);
const arrived = (count: number) => vi.waitFor(() => expect(batches()).toHaveLength(count));
/** Lets those four seconds pass in which events gather. */
const wait = () => vi.advanceTimersByTime(4000);

async function signIn() {
  const { data } = await direct('/apis/auth/login', {
    body: { email: 'layla@plendi.example', password: PASSWORD },
    device: true,
  });
  const { token, refreshToken, usersdata } = data as any;
  await storage.setMany({ token, refreshToken, userdata: JSON.stringify(usersdata) });
}

beforeEach(async () => {
  await signIn();
  world.calls.length = 0;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});
afterEach(async () => {
  vi.useRealTimers();
  await flushAdEvents();
});

test('events leave together: four seconds after the first, or as soon as there are twenty', async () => {
  trackAdEvent('', 'AD_CLICK');
  trackAdEvent('a', 'AD_CTA_CLICK');
  trackAdEvent('a', 'AD_CLICK');
  wait();
  await arrived(1);
  expect(batches()[0].map((event) => event.eventType)).toEqual(['AD_CTA_CLICK', 'AD_CLICK']);

  for (let count = 0; count < 21; count += 1) trackAdEvent('b', 'AD_CLICK');
  await arrived(2);
  expect(batches()[1]).toHaveLength(20);
  wait();
  await arrived(3);
  expect(batches()[2]).toHaveLength(1);
});

test('with nobody signed in events are dropped', async () => {
  await storage.remove('token', 'refreshToken', 'userdata');
  trackAdEvent('a', 'AD_CLICK');
  wait();
  await signIn();
  trackAdEvent('b', 'AD_CLICK');
  wait();
  await arrived(1);
  expect(batches()[0].map((event) => event.deliveryId)).toEqual(['b']);
});

test('an ad counts as seen once, and only when enough of it was on screen for long enough', () => {
  const reports = [{ fraction: 0.49, ms: 5000 }, { fraction: 1, ms: 999 }, { fraction: 0.5, ms: 1000 }, {}];
  expect(reports.map((report) => reportImpression('seen', report))).toEqual([false, false, true, false]);
  resetImpressionGuard();
  expect(reportImpression('seen')).toBe(true);
});

test.each([
  ['ten seconds', 10, [0.3, 2.6, 9.9], ['START', '2S', '25', '3S', '50', '75', '95', 'COMPLETE']],
  ['too short for some', 2.5, [2.5], ['START', '2S', '25', '50', '75', '95', 'COMPLETE']],
  ['told twice', 4, [0, 0.5, 0.2], ['START']],
  ['of unknown length', 0, [1], []],
])('milestones of an ad: %s', async (name, duration, positions, expected) => {
  for (const currentTime of positions) reportVideoProgress(name, { currentTime, duration });
  trackAdEvent(name, 'END');
  wait();
  await vi.waitFor(() => expect(batches().flat().at(-1)?.eventType).toBe('END'));
  expect(
    batches()
      .flat()
      .filter((event) => event.deliveryId === name)
      .map((event) => event.eventType.replace('AD_VIDEO_', '')),
  ).toEqual([...expected, 'END']);
});

test('ads that fail to come are no ads', async () => {
  vi.useRealTimers();
  const page = { organicCount: 10 };
  expect((await fetchFeedAds(page)).length).toBeGreaterThan(0);
  const path = '/apis/ads/v2/delivery/feed';
  world.switches.push({ device: world.calls.at(-1)!.device, path, times: 1, status: 500 });
  expect(await fetchFeedAds(page)).toEqual([]);
  world.switches.push({
    device: world.calls.at(-1)!.device,
    path,
    times: 1,
    status: 200,
    body: { ads: [null, { deliveryId: 7 }, { deliveryId: 'good', slot: 'x' }] },
  });
  expect(await fetchFeedAds(page)).toMatchObject([{ deliveryId: 'good', slot: undefined }]);
});

test.each([
  ['INTERNAL_PROFILE', { name: 'UserProfile', params: { userid: 'x' } }],
  ['INTERNAL_REEL', { name: 'PostDetail', params: { postId: 'x' } }],
  ['EXTERNAL_URL', { url: 'x' }],
  ['ELSEWHERE', undefined],
])('%s leads to %j', (destinationType, target) => {
  expect(adDestination({ cta: { destinationType, destinationValue: 'x' } })).toEqual(target);
});

test.each([
  ['//uploads/a.mp4', `${BASE_URL}/uploads/a.mp4`],
  [{ uri: 'HTTPS://cdn.example/a.mp4' }, 'HTTPS://cdn.example/a.mp4'],
  [{}, undefined],
])('the medium %j of an ad', (reference, address) => {
  expect(adMedia(reference)).toBe(address);
});
