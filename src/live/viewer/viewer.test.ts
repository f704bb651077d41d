import { expect, test } from 'vitest';
import { compact } from './compact';
import { arrangePictures } from './pictures';

test('counts are shortened', () => {
  const counts = [0, 999, 1500, 9999, 12_345, 2_500_000, 12_000_000];
  expect(counts.map(compact)).toEqual(['0', '999', '1.5K', '10.0K', '12K', '2.5M', '12M']);
});

test.each([
  [[], undefined, [], true],
  [[5, 1, 7], 1, [5, 7], true],
  [[5, 7], 5, [7], true],
  [[5, 1, 7, 9, 11, 13, 15], 1, [5, 7, 9, 11, 13], false],
])('of %j, %s fills the screen', (members, main, cohosts, seatFree) => {
  expect(arrangePictures(members)).toEqual({ main, cohosts, seatFree });
});
