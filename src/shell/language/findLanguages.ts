import { fold } from '#/core/fold';
import { LANGUAGES } from '#/i18n/languages';

// Once: a phone compares texts slowly.
const byName = [...LANGUAGES].sort((one, other) => one.english.localeCompare(other.english));

/** The languages that fit what was typed: the current one first, the others by their English names. */
export function findLanguages(typed: string, current: string) {
  const search = fold(typed);
  const fits = (text: string) => fold(text).includes(search);
  return byName
    .filter(({ name, english, code }) => fits(name) || fits(english) || fold(code).startsWith(search))
    .sort((one, other) => Number(other.code === current) - Number(one.code === current));
}
