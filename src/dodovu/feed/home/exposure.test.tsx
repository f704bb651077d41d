import { renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { notifySessionChanged } from '#/core/session/interactions';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { enqueueFeedEvent, flushFeedEvents, useFeedExposure } from '../exposure';
import type { FeedContext } from '../records';

const { world } = server;
const PATH = '/apis/feed/events';

const contextOf = (impressionId: string): FeedContext => ({ impressionId, contentId: 'post', surface: 'timeline' });

/** What the server was told, call by call. Repeats count. */
const sent = () =>
  world.calls
    .filter((call) => call.path === PATH && call.status)
    .map((call) => (call.body as { events: Record<string, any>[] }).events);
const told = () => sent().flat();
const batches = () => sent().map((events) => events.length);
const pass = (milliseconds: number) => vi.advanceTimersByTime(milliseconds);

beforeEach(async () => {
  await signIn();
  world.calls.length = 0;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

/** An item on screen for so long. */
function show(impressionId: string, milliseconds: number) {
  const { rerender, unmount } = renderHook(
    ({ active }) => useFeedExposure({ _feed: contextOf(impressionId) }, active),
    { initialProps: { active: true } },
  );
  pass(milliseconds);
  rerender({ active: false });
  unmount();
}

test('what was seen for a second counts as seen, and how long it stayed is told when it leaves', async () => {
  show('long', 3000);
  await expect.poll(told).toMatchObject([
    { type: 'impression', impressionId: 'long', contentId: 'post', metrics: { visibleMs: 1000 } },
    { type: 'dwell', metrics: { visibleMs: 3000, playedMs: 0, exitReason: 'blur' } },
  ]);
  show('short', 500);
  await expect
    .poll(() => told().slice(2))
    .toMatchObject([{ type: 'dwell', impressionId: 'short', metrics: { visibleMs: 500 } }]);
});

test.each([
  [
    'steady playing',
    [
      [0, 0],
      [250, 0.25],
      [250, 0.5],
    ],
    { playedMs: 500, maxProgressMs: 500, replayCount: 0 },
  ],
  [
    'a wait for data',
    [
      [0, 0],
      [250, 0.25],
      [3000, 0.5],
    ],
    { playedMs: 250, maxProgressMs: 500 },
  ],
  [
    'a jump ahead',
    [
      [0, 0],
      [250, 8],
    ],
    { playedMs: 0, maxProgressMs: 8000 },
  ],
  [
    'a loop',
    [
      [0, 9.6],
      [250, 9.8],
      [250, 0.1],
      [250, 0.3],
    ],
    { playedMs: 400, maxProgressMs: 9800, replayCount: 1 },
  ],
  [
    'a jump back',
    [
      [0, 5],
      [250, 1],
    ],
    { playedMs: 0, replayCount: 0 },
  ],
])('a video of ten seconds: %s', async (_, reports, metrics) => {
  const { result, unmount } = renderHook(() => useFeedExposure({ _feed: contextOf('video') }, true, true));
  result.current.onLoad(10);
  for (const [wait, seconds] of reports) {
    pass(wait);
    result.current.onProgress(seconds);
  }
  unmount();
  await expect
    .poll(() => told().at(-1))
    .toMatchObject({ type: 'playback_summary', metrics: { durationMs: 10_000, ...metrics } });
});

test('events wait for others, are tried three times, and never go out under another sign-in', async () => {
  const note = (count: number) =>
    Array.from({ length: count }, (_, index) => enqueueFeedEvent(contextOf(`i${index}`), 'dwell', {}));
  note(19);
  pass(4999);
  expect(batches()).toEqual([]);
  note(1);
  await expect.poll(batches).toEqual([20]);

  world.switches.push({ device: world.calls[0].device, path: PATH, times: 3, status: 500 });
  note(1);
  for (const tries of [2, 3, 4]) {
    pass(5000);
    await expect.poll(batches).toHaveLength(tries);
    // The answer sets the next timer.
    await expect.poll(() => vi.getTimerCount()).toBe(tries === 4 ? 0 : 1);
  }

  note(1);
  notifySessionChanged();
  await flushFeedEvents();
  note(1);
  pass(600_000);
  await flushFeedEvents();
  expect(batches()).toHaveLength(4);
});
