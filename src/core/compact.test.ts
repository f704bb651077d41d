import { expect, test } from 'vitest';
import { compact } from './compact';

test('counts are shortened', () => {
  const counts = [0, 999, 1500, 9999, 12_345, 2_500_000, 12_000_000];
  expect(counts.map(compact)).toEqual(['0', '999', '1.5K', '10.0K', '12K', '2.5M', '12M']);
});
