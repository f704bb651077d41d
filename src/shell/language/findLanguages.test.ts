import { expect, test } from 'vitest';
import { findLanguages } from './findLanguages';

const found = (typed: string, current = 'en') => findLanguages(typed, current).map(({ code }) => code);

test('the current language comes first, the others by their English names', () => {
  expect(found('  ')).toHaveLength(75);
  expect(found('', 'hi').slice(0, 4)).toEqual(['hi', 'af', 'sq', 'am']);
});

test.each([
  ['espanol', ['es-MX', 'es']],
  ['FRANCAIS', ['fr', 'fr-CA']],
  ['العربية', ['ar']],
  ['pt-', ['pt-PT']],
  ['zh', ['zh', 'zh-TW']],
  ['klingon', []],
])('%s finds %j', (typed, codes) => {
  expect(found(typed)).toEqual(codes);
});
