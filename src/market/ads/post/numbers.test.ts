import { expect, test } from 'vitest';
import { joinNumber, plainAmount, splitNumbers } from './numbers';

test.each([
  ['971', '050 123 4567', '971501234567'],
  ['971', '٥٠١٢٣٤٥٦٧', '971501234567'],
  ['971', '971 50 123 4567', '971501234567'],
  ['971', '+971 (0)50 123 4567', '971501234567'],
  ['971', '04 123 4567', '97141234567'],
  ['971', '800 1234', '8001234'],
  ['971', '+44 7700 900123', '447700900123'],
  ['971', '0044 7700 900123', '447700900123'],
  ['971', ' - ', ''],
  ['', '0501234567', '0501234567'],
])('with the code "%s", "%s" is stored as "%s"', (callingCode, typed, stored) => {
  expect(joinNumber({ code: 'AE', callingCode }, typed)).toBe(stored);
});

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
])('"%s" is the amount "%s", pasted or typed key by key', (typed, amount) => {
  expect([plainAmount(typed), keyByKey(typed)]).toEqual([amount, amount]);
});

test.each([
  ['971501234567', '971559876543', 'AE', '501234567', '559876543'],
  ['12025550123', '', 'US', '2025550123', ''],
  ['919876543210', '971501234567', 'IN', '9876543210', '+971501234567'],
  ['0501234567', '501234567', 'AE', '0501234567', '501234567'],
  ['00971501234567', '+971 (0)55 987 6543', 'AE', '501234567', '559876543'],
])('the stored %s and "%s" are edited without their code', (phoneNo, whatsapp, code, ...shown) => {
  const split = splitNumbers({ phoneNo, whatsapp, phonecode: '' });
  expect([split.dialling.code, split.phoneNo, split.whatsapp]).toEqual([code, ...shown]);
});
