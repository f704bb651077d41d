import { expect, test } from 'vitest';
import { activeMentionQuery, insertMention } from './mentions';
import { piecesOf } from './pieces';

const long = 'a'.repeat(30);

test.each([
  ['@', ''],
  ['Hello @', ''],
  ['Hello\n@jo', 'jo'],
  ['\u3000@jo.hn_2', 'jo.hn_2'],
  ['مرحبا @نورة', 'نورة'],
  ['@Ωμέγα', 'Ωμέγα'],
  ['@山田²Ⅷ٣', '山田²Ⅷ٣'],
  [`@${long}`, long],
  [`@${long}a`, undefined],
  ['mail@jo', undefined],
  ['😀@jo', undefined],
  ['@jo ', undefined],
  ['@jo-hn', undefined],
  ['@@jo', undefined],
  ['@चाय', undefined],
  ['@👩', undefined],
  ['@jo\nhello', undefined],
  ['', undefined],
])('%j is the beginning of a mention: %j', (text, query) => {
  expect(activeMentionQuery(text)).toBe(query);
});

test.each([
  ['Hi @jo', 'Hi @john.doe '],
  ['@', '@john.doe '],
  ['Hi\n@j', 'Hi\n@john.doe '],
  ['Hi jo', 'Hi jo'],
])('%j with the mention completed', (text, completed) => {
  expect(insertMention(text, 'john.doe')).toBe(completed);
});

const people = [
  { _id: '1', name: 'John', handle: 'john' },
  { _id: '2', name: 'Sara Ali' },
  { _id: '3', name: 'नूर', handle: 'نور' },
];

// Links in brackets, with what a press on them hands over.
test.each([
  ['@John. Hello', '[@John→1]. Hello'],
  ['hi@john..', 'hi[@john→1]..'],
  ['@saraali and @nobody', '[@saraali→2] and @nobody'],
  ['مع @نور، شكراً', 'مع [@نور→3]، شكراً'],
  ['#summer. a#b', '[#summer.→summer.] a[#b→b]'],
  ['# one ## #', '# one ## #'],
  ['#one#two', '[#one→one][#two→two]'],
  ['في #دبي_2025!', 'في [#دبي_2025→دبي_2025]!'],
  ['#中文 #ほし #Ελλάδα', '[#中文→中文] [#ほし→ほし] [#Ελλάδα→Ελλάδα]'],
  ['#चाय', '[#चा→च]य'],
  ['', ''],
])('links in %j', (text, links) => {
  const drawn = piecesOf(text, people).map((piece) => {
    const target = piece.person?._id ?? piece.tag;
    return target === undefined ? piece.text : `[${piece.text}→${target}]`;
  });
  expect(drawn.join('')).toBe(links);
});

test('a long row of dots holds nobody up', () => {
  const text = `@${'.'.repeat(200_000)}a`;
  expect(piecesOf(text, people)).toEqual([{ text }]);
});
