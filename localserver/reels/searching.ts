/** A text as searches compare it: without case, accents and vowel marks, and with Arabic's spellings of a letter as one. */
export const plain = (text: string) =>
  text
    .normalize('NFKD')
    .replace(/[\u0300-\u036f\u064b-\u065f\u0640]/g, '')
    .replace(/ى/g, 'ي')
    .replace(/ة/g, 'ه')
    .replace(/[\s_#@]+/g, ' ')
    .trim()
    .toLowerCase();

/** The rows that hold every word of the query: first those that begin with it, then those with a word that does. */
export function matching<Row>(rows: Row[], query: string, textOf: (row: Row) => string) {
  const wanted = plain(query);
  const words = wanted.split(' ');
  const rankOf = (text: string) => (text.startsWith(wanted) ? 0 : text.includes(` ${wanted}`) ? 1 : 2);
  return rows
    .map((row) => ({ row, text: plain(textOf(row)) }))
    .filter(({ text }) => wanted && words.every((word) => text.includes(word)))
    .sort((a, b) => rankOf(a.text) - rankOf(b.text))
    .map(({ row }) => row);
}
