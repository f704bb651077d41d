import { expect, test } from 'vitest';
import { asUaeMobile } from './mobileNumber';

test.each([
  '50 123 4567',
  '050 123 4567',
  '971501234567',
  '+971 (50) 123-4567',
  '00971501234567',
  '٠٥٠١٢٣٤٥٦٧',
  // Copied out of an address book, which marks its direction.
  '\u202a+971 50 123 4567\u202c',
])('%s is a mobile number', (text) => {
  expect(asUaeMobile(text)).toBe('+971501234567');
});

test.each(['', '5012345678', '04 123 4567', '+9710501234567', '501234567@plendi.example'])('"%s" is none', (text) => {
  expect(asUaeMobile(text)).toBeUndefined();
});
