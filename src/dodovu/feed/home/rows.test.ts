import { expect, test } from 'vitest';
import type { DeliveredAd } from '../adDelivery';
import type { DodovuPost } from '../records';
import { timelineRows } from './rows';

const posts = (count: number, videos: number[] = []): DodovuPost[] =>
  Array.from({ length: count }, (_, index) => ({
    _id: `${index + 1}`,
    media: videos.includes(index + 1) ? [{ type: 'video', url: 'a.mp4' }] : [],
  }));
const card = (slot: number, deliveryId = `card${slot}`) =>
  ({ slot, deliveryId, creativeType: 'EXISTING_POST' }) as DeliveredAd;
const video = (slot: number, hostContentId?: string) =>
  ({ slot, deliveryId: `video${slot}`, creativeType: 'VIDEO', hostContentId }) as DeliveredAd;

/** "1 2 [card2] 3+video1 people": what stands below what. */
const shown = (...given: Parameters<typeof timelineRows>) =>
  timelineRows(...given)
    .map((row) => {
      if (row.type === 'post') return row.inStreamAd ? `${row.id}+${row.inStreamAd.deliveryId}` : row.id;
      return row.type === 'sponsor' ? `[${row.ad.deliveryId}]` : 'people';
    })
    .join(' ');

test.each([
  ['too few for people to follow', posts(4), [], '1 2 3 4'],
  ['an ad after the post of its slot', posts(6), [card(3)], '1 2 3 [card3] 4 5 people 6'],
  ['people below an ad at their place', posts(6), [card(5)], '1 2 3 4 5 [card5] people 6'],
  ['a slot beyond the end', posts(2), [card(3)], '1 2'],
  ['two ads for one slot', posts(2), [card(1, 'first'), card(1, 'second')], '1 [first] 2'],
  ['video ads only inside videos', posts(4, [2, 4]), [video(1), video(2), video(3)], '1 2+video1 3 4+video2'],
  ['a video ad with its own host', posts(4, [2, 4]), [video(1, '4')], '1 2 3 4+video1'],
])('%s', (_, given, ads, rows) => {
  expect(shown(given, ads)).toBe(rows);
});

test('a finished ad leaves its video to the next one', () => {
  const [first, second] = [video(1), video(2)];
  expect(shown(posts(3, [2]), [first, second], [first])).toBe('1 2+video2 3');
});
