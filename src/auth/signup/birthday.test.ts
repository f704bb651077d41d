import { expect, test } from 'vitest';
import { ageOn } from './birthday';

test.each([
  ['on the birthday', [2008, 5, 15], [2026, 5, 15], 18],
  ['the day before', [2008, 5, 16], [2026, 5, 15], 17],
  ['the month before', [2008, 6, 1], [2026, 5, 15], 17],
  ['a leap day, on 28 February', [2008, 1, 29], [2026, 1, 28], 17],
  ['a leap day, on 1 March', [2008, 1, 29], [2026, 2, 1], 18],
])('age %s', (_, birth, day, age) => {
  expect(ageOn(new Date(...(birth as [number, number, number])), new Date(...(day as [number, number, number])))).toBe(
    age,
  );
});
