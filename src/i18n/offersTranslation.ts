import { getLanguage } from './t';

// The letters of each script. The order decides where two are as frequent.
const scripts: [string, RegExp][] = [
  ['ar', /[\u0600-\u06ff\u0750-\u077f]/g],
  ['hi', /[\u0900-\u097f]/g],
  ['bn', /[\u0980-\u09ff]/g],
  ['ru', /[\u0400-\u04ff]/g],
  ['zh', /[\u4e00-\u9fff]/g],
  ['ja', /[\u3040-\u30ff]/g],
  ['ko', /[\uac00-\ud7af]/g],
  ['th', /[\u0e00-\u0e7f]/g],
  ['he', /[\u0590-\u05ff]/g],
  ['el', /[\u0370-\u03ff]/g],
  ['en', /[A-Za-z]/g],
];

/** The likeliest language of a text by its letters; none where there are too few. Tags and addresses don't count. */
export function guessLanguage(text: string | null | undefined) {
  const rest = (text ?? '').replace(/[#@][\p{L}\p{N}_.]+/gu, '').replace(/https?:\/\/\S+/g, '');
  let guess: string | undefined;
  let most = 2;
  for (const [language, letters] of scripts) {
    const count = rest.match(letters)?.length ?? 0;
    if (count <= most) continue;
    most = count;
    guess = language;
  }
  return guess;
}

/** "pt" of "pt-BR". */
export const baseOf = (code: string) => code.toLowerCase().split('-')[0];

/** Whether a user's text is in another language than the app's. `language` is what the server stored with it. */
export function offersTranslation(text: string | null | undefined, language?: string | null) {
  if (!text?.trim()) return false;
  const source = language || guessLanguage(text);
  return !!source && baseOf(source) !== baseOf(getLanguage());
}
