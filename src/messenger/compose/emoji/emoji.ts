import { fold } from '#/core/fold';
// Unicode's emoji up to version 12, which older phones can draw, with their CLDR names (© Unicode, Inc., Unicode License).
// Each line is an emoji, then the words that find it in the app's four languages.
import lines from './emoji.json';

export type EmojiCategory = keyof typeof lines;

const signOf = (line: string) => line.slice(0, line.indexOf(' '));

export const emojiOf = (category: EmojiCategory) => lines[category].map(signOf);

/** Arabic is typed with and without its article. */
const wordsOf = (text: string) =>
  fold(text)
    .split(/[\s:-]+/)
    .map((word) => word.replace(/^ال(?=...)/, ''));

let index: { line: string; words: string[] }[] | undefined;

/** Those that have, for every typed word, a word that begins with it. */
export function searchEmoji(query: string) {
  index ??= Object.values(lines).flatMap((all) => all.map((line) => ({ line, words: wordsOf(line) })));
  const typed = wordsOf(query);
  return index
    .filter(({ words }) => typed.every((start) => words.some((word) => word.startsWith(start))))
    .map(({ line }) => signOf(line));
}
