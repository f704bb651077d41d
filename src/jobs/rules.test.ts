import { afterEach, expect, test } from 'vitest';
import { setActiveLanguage } from '#/i18n/t';
import { maskBirthDate, shownBirthDate, typedBirthDate } from './cv/birthDate';
import { countryOptions } from './cv/cvFields';
import { bodyOf, NEW_POST } from './hiring/jobPost';

afterEach(() => setActiveLanguage('en'));

test.each([
  ['05/03/1990', '05/03/90', '05/03/1990'],
  ['5/3/1990', '05/03/90', '5/3/1990'],
  ['1990-03-05', '05/03/90', '05/03/1990'],
  ['31/02/1990', '31/02/1990', '31/02/1990'],
  ['1990-02-31', '1990-02-31', '1990-02-31'],
  ['17/1', '17/1', '17/1'],
  ['', '', ''],
])('the date of birth "%s" shows as "%s" and is edited as "%s"', (stored, shown, typed) => {
  expect([shownBirthDate(stored), typedBirthDate(stored)]).toEqual([shown, typed]);
});

test.each([
  ['17121990', '17/12/1990'],
  ['١٧١٢', '17/12/'],
  ['171219901', '17/12/1990'],
  ['17⌫⌫', '1'],
  ['17⌫12⌫1990', '17/12/1990'],
  ['17/12/1990', '17/12/1990'],
  ['1/2/1990', '1/2/1990'],
  ['17121990/', '17/12/1990'],
  ['a1b', '1'],
])('the keys %s give the date %s', (keys, text) => {
  const pressed = [...keys].reduce((now, key) => maskBirthDate(key === '⌫' ? now.slice(0, -1) : now + key, now), '');
  expect(pressed).toBe(text);
});

test('digits typed faster than their slashes show become the same date; a pasted date stays as it is', () => {
  const typed = '17121990';
  const seen = [...typed].reduce((now, _, index) => maskBirthDate(typed.slice(0, index + 1), now), '');
  expect([seen, maskBirthDate(typed, '')]).toEqual(['17/12/1990', typed]);
});

test.each(['en', 'ar'])('in "%s" countries are told apart, but not once they are stored as one', (language) => {
  setActiveLanguage(language);
  const options = countryOptions();
  const kinds = (of: (option: (typeof options)[number]) => unknown) => new Set(options.map(of)).size;
  expect(kinds(({ label, hint }) => `${label} ${hint}`)).toBe(options.length);
  expect(kinds(({ value, label }) => `${value} ${label}`)).toBe(kinds(({ value }) => value));
});

test('a post sends its picked texts as lists, and its three last keys after the form’s', () => {
  const body = bodyOf({ ...NEW_POST, benefits: 'Visa', skills: '' }, 'me');
  expect(body).toMatchObject({ benefits: 'Visa', Benefits: ['Visa'], skills: [''], languages: [''], questions: [] });
  expect(Object.keys(body).slice(24)).toEqual(['benefits', 'languages', 'userid', 'status', 'Benefits']);
});
