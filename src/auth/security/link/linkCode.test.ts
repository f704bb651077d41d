import { expect, test } from 'vitest';
import { expiryLine, readLinkCode, secondsLeft } from './linkCode';

test.each([
  ['abcd-2345', 'ABCD2345'],
  [' ABCD ٢٣٤٥ ', 'ABCD2345'],
  ['PLENDISOCIAL-LINK:abcd2345', 'ABCD2345'],
  ['ABCD 234', undefined],
  ['plendisocial-link:ABCD23456', undefined],
  ['', undefined],
])('the link code in "%s" is %s', (text, code) => expect(readLinkCode(text)).toBe(code));

test.each([
  [125_000, 'Expires in 2:05'],
  [60_000, 'Expires in 1:00'],
  [8_600, 'Expires in 0:09'],
  [400, 'Making a new code…'],
  [-9_000, 'Making a new code…'],
])('%s ms before its end a code says "%s"', (left, line) => {
  expect(expiryLine(secondsLeft({ qr: '', display: '', expiresAt: 5000 + left }, 5000))).toBe(line);
});
