/*
 * Checks the pure rules behind a card: tallies, top reactions, backgrounds and the choice of
 * pictures.
 */
import { expect, test } from 'vitest';
import { picturesOf } from './pictures';
import { reacted, topReactions } from './reactions';
import { backgroundOf } from './caption';

// In the last row the missing count is taken as 1, so it ends at 0, and the total stops at 0
// instead of falling to -1.
test.each([
  ['the first reaction', null, { like: 3 }, 3, 'like', 'like', { like: 4 }, 4],
  ['another one', 'like', { like: 3 }, 3, 'love', 'love', { like: 2, love: 1 }, 3],
  ['the same one again', 'love', { like: 1, love: 1 }, 2, 'love', null, { like: 1, love: 0 }, 1],
  ['taking back one that was never counted', 'wow', {}, 0, 'wow', null, { wow: 0 }, 0],
])('%s', (_case, former, counts, total, kind, mine, newCounts, newTotal) => {
  expect(reacted({ myReaction: former, counts, total }, kind)).toEqual({
    myReaction: mine,
    counts: newCounts,
    total: newTotal,
  });
});

// Like and love tie at 3, and like wins by its place in the picker. Wow is fourth and falls away.
test('the three most frequent kinds show, ties in the order of the picker', () => {
  expect(topReactions({ wow: 1, haha: 2, love: 3, like: 3, sad: 0 }).map(({ key }) => key)).toEqual([
    'like',
    'love',
    'haha',
  ]);
});

// Only the first two colours decide whether a text is plain, so the black third one changes
// nothing. A single colour is doubled.
test.each([
  ['#FFFFFF, #ffffff', undefined],
  ['#ffffff,#ffffff,#000000', undefined],
  ['', undefined],
  ['no colour,#12', undefined],
  [undefined, undefined],
  ['#ff0000', ['#ff0000', '#ff0000']],
  [
    ['#6a11cb ', '', '#2575fc'],
    ['#6a11cb', '#2575fc'],
  ],
])('a text on %j', (colors, background) => {
  expect(backgroundOf(colors)).toEqual(background);
});

test('pictures are told from videos, with or without a query, and keep their size', () => {
  const signed = 'https://cdn.example/b?id=5';
  const media = [{ url: signed, type: 'image', width: 4, height: 5 }];
  // The last address has neither a picture's ending nor an entry in `media`, so it is left out.
  const videoUrl = ['uploads/a.JPG?v=2', 'uploads/clip.mp4', null, signed, 'https://cdn.example/c?id=6'];
  expect(picturesOf({ _id: 'p', videoUrl, media })).toEqual([
    { url: 'uploads/a.JPG?v=2' },
    { url: signed, width: 4, height: 5 },
  ]);
  expect(picturesOf({ _id: 'r', videoUrl: 'uploads/a.jpg' })).toEqual([]);
});
