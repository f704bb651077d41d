import { afterEach, expect, test } from 'vitest';
import { guessLanguage, offersTranslation } from './offersTranslation';
import { setActiveLanguage } from './t';

afterEach(() => setActiveLanguage('en'));

test.each([
  ['ab', undefined],
  ['abc', 'en'],
  ['مرحبا hello', 'ar'],
  ['#مرحبا @ليلى you', 'en'],
  ['https://plendi.example/شيء #only', undefined],
  ['नमस्ते दुनिया', 'hi'],
  ['東京タワーに行った', 'ja'],
  [null, undefined],
])('%j looks like %s', (text, language) => {
  expect(guessLanguage(text)).toBe(language);
});

test.each([
  ['en', 'Bonjour à tous', 'fr', true],
  ['en', 'Bonjour à tous', undefined, false],
  ['ar', 'Bonjour à tous', null, true],
  ['pt-PT', 'Bom dia', 'pt', false],
  ['en', '   ', 'fr', false],
])('an app in %s offers to translate %j, stored as %s: %s', (app, text, language, offered) => {
  setActiveLanguage(app);
  expect(offersTranslation(text, language)).toBe(offered);
});
