import { afterEach, expect, test, vi } from 'vitest';
import { latinNumber } from './digits';

afterEach(() => void vi.restoreAllMocks());

const phoneWrites = (half: string) => vi.spyOn(Number.prototype, 'toLocaleString').mockReturnValue(half);

test('a number has a decimal comma only where the phone writes one', () => {
  phoneWrites('0.5');
  expect(latinNumber('١٣٣,75')).toBe('133,75');
  phoneWrites('0,5');
  expect(latinNumber('١٣٣,75')).toBe('133.75');
});
