import { expect, test } from 'vitest';
import { wheelTurns } from './wheelTurns';

const flick = [2, 10, 40, ...Array.from({ length: 60 }, (_, index) => 200 * 0.93 ** index)];

test.for<[string, number[], number, number]>([
  ['a flick on a trackpad that dies away', flick, 16, 1],
  ['a second flick into the first', [...flick.slice(0, 40), ...flick], 16, 2],
  ['three notches of a wheel', [100, 100, 100], 200, 3],
  ['a finger that rests on a trackpad', [1, -1, 1, 2], 16, 0],
])('%s', ([, deltas, gap, pages]) => {
  const turns = wheelTurns();
  expect(deltas.filter((delta, index) => turns(delta, index * gap))).toHaveLength(pages);
});
