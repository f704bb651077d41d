import { expect, test } from 'vitest';
import { compact } from './compact';

test('counts are shortened', () => {
  expect([999, 1000, 9999, 10_000, 999_999, 2_500_000].map(compact)).toEqual([
    '999',
    '1.0K',
    '10.0K',
    '10K',
    '1000K',
    '2.5M',
  ]);
});
