import { afterEach, expect, test, vi } from 'vitest';
import { amountText, latinNumber } from './digits';

afterEach(() => void vi.restoreAllMocks());

const phoneWrites = (half: string) => vi.spyOn(Number.prototype, 'toLocaleString').mockReturnValue(half);

test('a number has a decimal comma only where the phone writes one', () => {
  phoneWrites('0.5');
  expect(latinNumber('١٣٣,75')).toBe('133,75');
  phoneWrites('0,5');
  expect(latinNumber('١٣٣,75')).toBe('133.75');
});

test.each([
  ['0.5', '1,250', '125'],
  ['0.5', '1,250,000', '125000'],
  ['0.5', '4,990', '499'],
  ['0.5', '1,250.50', '1250.5'],
  ['0,5', '25,000', '25,00'],
])('where a phone writes "%s", backspace makes "%s" "%s"', (half, typed, left) => {
  phoneWrites(half);
  const field = [...typed].reduce((held, key) => amountText(held + key), '');
  expect(amountText(field.slice(0, -1))).toBe(left);
});
