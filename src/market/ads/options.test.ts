import { afterEach, expect, test } from 'vitest';
import { setActiveLanguage } from '#/i18n/t';
import { placeOf } from './options';
import { phrases } from './post/choices/phrases';

afterEach(() => setActiveLanguage('en'));

test.each([
  ['دبي', 'Dubai'],
  ['أبو ظبي', 'Abu Dhabi'],
  ['راس الخيمه ', 'Ras al Khaimah'],
  ['Ras Al-Khaimah', 'Ras al Khaimah'],
  ['مارينا', 'مارينا'],
  ['', ''],
])('in Arabic "%s" is looked for as "%s"', (typed, sent) => {
  setActiveLanguage('ar', Object.fromEntries(phrases.map(([english, arabic]) => [english, arabic])));
  expect(placeOf(typed)).toBe(sent);
});
