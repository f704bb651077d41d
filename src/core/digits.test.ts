import { afterEach, expect, test, vi } from 'vitest';
import { latinNumber, plainAmount } from './digits';

afterEach(() => void vi.restoreAllMocks());

const phoneWrites = (half: string) => vi.spyOn(Number.prototype, 'toLocaleString').mockReturnValue(half);

const keyByKey = (keys: string) => [...keys].reduce((field, key) => plainAmount(field + key), '');

test.each([
  ['1,250', '1250'],
  ['1.250', '1250'],
  ['1,250,000', '1250000'],
  ['1.250.000', '1250000'],
  ['12,50,000', '1250000'],
  ['1,250.50', '1250.50'],
  ['1.250,5', '1250.5'],
  ['4,99', '4.99'],
  ['4.', '4.'],
  ['١٬٢٥٠٫٥', '1250.5'],
  ['١٢٥٠٫٥', '1250.5'],
  ['৪.৯৯', '4.99'],
  ['-950 000', '950000'],
  ['AED 12.50 ', '12.50'],
  ['', ''],
])('"%s" is the amount "%s", pasted or typed, in any language', (typed, amount) => {
  for (const half of ['0.5', '0,5']) {
    phoneWrites(half);
    expect([plainAmount(typed), keyByKey(typed)]).toEqual([amount, amount]);
  }
});

test('a number has a decimal comma only where the phone writes one', () => {
  phoneWrites('0.5');
  expect(latinNumber('١٣٣,75')).toBe('133,75');
  phoneWrites('0,5');
  expect(latinNumber('١٣٣,75')).toBe('133.75');
});
