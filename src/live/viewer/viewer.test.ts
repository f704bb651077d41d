import { expect, test } from 'vitest';
import { arrangePictures } from './pictures';

test.each([
  [[], undefined, [], true],
  [[5, 1, 7], 1, [5, 7], true],
  [[5, 7], 5, [7], true],
  [[5, 1, 7, 9, 11, 13, 15], 1, [5, 7, 9, 11, 13], false],
])('of %j, %s fills the screen', (members, main, cohosts, seatFree) => {
  expect(arrangePictures(members)).toEqual({ main, cohosts, seatFree });
});
