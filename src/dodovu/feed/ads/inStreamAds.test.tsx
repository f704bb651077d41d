import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { DeliveredAd } from '../adDelivery';
import { adPlayback, adTimeLeft, attachVideoAds, useInStreamAd } from '../inStreamAds';

const ad = (_id: string, more: DeliveredAd = {}): DeliveredAd => ({ _id, creativeType: 'VIDEO', ...more });
const items = Array.from({ length: 10 }, (_, index) => ({ _id: String(index) }));

test.each<[string, DeliveredAd[], string, Record<number, string>]>([
  [
    'two for the first place take the first two; pictures none',
    [ad('a', { slot: 1 }), ad('b', { creativeType: 'EXISTING_POST' }), ad('c', { creativeType: 'EXISTING_REEL' })],
    '0123456789',
    { 0: 'a', 1: 'c' },
  ],
  ['the first that can hold it, from its place on', [ad('a', { slot: 4 })], '17', { 7: 'a' }],
  ['its own host only', [ad('a', { slot: 2, hostContentId: '5' })], '0123456789', { 5: 'a' }],
  [
    'a host before its place is none',
    [ad('a', { slot: 3, hostContentId: '1' }), ad('b', { hostContentId: 'gone' })],
    '0123456789',
    {},
  ],
])('video ads: %s', (_name, ads, eligible, expected) => {
  const attached = attachVideoAds(items, ads, (item) => eligible.includes(item._id)).flatMap((row, index) =>
    row.ad ? [[index, row.ad._id]] : [],
  );
  expect(Object.fromEntries(attached)).toEqual(expected);
});

test.each([
  ['SKIPPABLE', 0, false, 5],
  ['SKIPPABLE', 4.2, false, 1],
  ['SKIPPABLE', 5, true, 0],
  ['NON_SKIPPABLE', 60, false, 0],
])('a %s ad after %d watched seconds', (skipMode, watched, canSkip, remaining) => {
  expect(adPlayback(ad('a', { skipMode }), watched)).toEqual({ canSkip, remaining });
});

test.each([
  [30, 0, '0:30'],
  [75, 10.2, '1:05'],
  [10, 12, '0:00'],
  [10, -1, '0:10'],
  [0, 0, undefined],
  [NaN, 0, undefined],
])('of %d seconds at %d are left %s', (duration, position, left) => {
  expect(adTimeLeft(duration, position)).toBe(left);
});

interface Host {
  attached?: DeliveredAd | null;
  active?: boolean;
}

/** A video that holds an ad. */
function host(first: Host) {
  const [finished, covered] = [vi.fn(), vi.fn()];
  const { result, rerender } = renderHook(
    ({ attached, active = true }: Host) => useInStreamAd(attached, active, finished, covered),
    { initialProps: first },
  );
  const plays = (seconds: number) => act(() => result.current.onContentProgress(seconds));
  return { result, rerender, plays, finished, covered };
}

test('a break begins at three seconds of a playing video, and once it is over it never comes back', () => {
  const one = ad('a', { deliveryId: 'once' });
  const { result, rerender, plays, finished, covered } = host({ attached: one, active: false });
  plays(40);
  rerender({ attached: one });
  plays(2.9);
  expect(result.current.visible).toBe(false);
  plays(3);
  expect(result.current.visible).toBe(true);
  rerender({ attached: one, active: false });
  rerender({ attached: one });

  act(() => result.current.finish());
  expect(finished.mock.calls).toEqual([[one]]);
  plays(10);
  expect(result.current.visible).toBe(false);
  expect(covered.mock.calls.flat().filter((value, index, all) => value !== all[index - 1])).toEqual([
    false,
    true,
    false,
    true,
    false,
  ]);

  const elsewhere = host({ attached: one });
  elsewhere.plays(10);
  expect(elsewhere.result.current.visible).toBe(false);
});

test('a break stays with its video when the list gives the ad to another', () => {
  const { result, rerender, plays } = host({ attached: ad('a', { deliveryId: 'stays' }) });
  plays(3);
  rerender({ attached: ad('b', { deliveryId: 'next' }) });
  expect(result.current).toMatchObject({ visible: true, ad: { _id: 'a' } });
  act(() => result.current.finish());
  expect(result.current).toMatchObject({ visible: false, ad: { _id: 'b' } });
});
