import { latinDigits } from './digits';

/** A text as searches compare it: without capitals, and without what people leave out or add as they type. */
export const fold = (text: string) =>
  latinDigits(text)
    // Joiners and marks for the direction, which nobody sees.
    .replace(/\p{Cf}/gu, '')
    .trim()
    .toLowerCase()
    .normalize('NFD')
    // Accents, the dot below Hindi letters, and Arabic's hamza, vowel signs and stretching stroke.
    .replace(/[\u0300-\u036f\u093c\u0640\u064b-\u0655\u0670]/g, '')
    // Urdu and Persian keyboards have a he, a ye and a kaf of their own.
    .replace(/[ةہ]/g, 'ه')
    .replace(/[ىی]/g, 'ي')
    .replace(/ک/g, 'ك');

/** The same for people's names, which are written with and without spaces: "عبد الله" is "عبدالله", too. */
export const foldName = (name: string) => fold(name).replace(/\s/g, '');

const names = new WeakMap<object, string>();

/** The name of a row, folded once: a phone compares texts slowly, and thousands of rows are searched at every key. */
export function foldedNameOf(row: { name: string }) {
  const known = names.get(row) ?? foldName(row.name);
  names.set(row, known);
  return known;
}
