import { expect, test } from 'vitest';
import { DroppedError, HttpError } from '#/core/net/http';
import { formatCount, groupError, membersLabel, tintFor, toCardPost } from './groups';

test.each([
  ['a word', '0'],
  [999, '999'],
  [1500, '1.5K'],
  [9999, '10K'],
  [12_345, '12K'],
  [999_999, '1000K'],
  [2_500_000, '2.5M'],
  [10_400_000, '10M'],
])('%s is shown as %s', (count, text) => expect(formatCount(count)).toBe(text));

test('one member is told apart from several', () => {
  expect(['1', undefined, 1500].map(membersLabel)).toEqual(['1 member', '0 members', '1.5K members']);
});

test.each([
  [new HttpError('Status 403', 403, { message: 'Only admins' }), 'Only admins'],
  [new HttpError('Status 502', 502, {}), 'Fallback'],
  [new HttpError('Network error'), 'Network error'],
  [new Error('The photo did not upload.'), 'The photo did not upload.'],
  [new DroppedError('Session changed'), ''],
])('%s reads "%s"', (error, text) => expect(groupError(error, 'Fallback')).toBe(text));

test.each([
  [undefined, '#1877F2'],
  ['Cats', '#0FA3B1'],
  ['Book Club', '#31A24C'],
  ['🏃', '#1877F2'],
])('the colour of %s is %s', (name, color) => expect(tintFor(name)).toBe(color));

test.each([
  [
    { like: 2, love: 1 },
    { like: 2, love: 1 },
  ],
  [{ total: 9, counts: { wow: 3 } }, { wow: 3 }],
  [null, {}],
  [undefined, {}],
])('a post with the reactions %j becomes a card', (reactions, counts) => {
  const media = [{ type: 'image', url: 'a.jpg' }, { type: 'video', url: 'b.mp4' }, { url: 'c.jpg' }, { url: '' }];
  expect(toCardPost({ _id: 'p', media, likes: 3, reactions, myReaction: 'wow', groupPinned: true })).toMatchObject({
    videoUrl: ['a.jpg', 'c.jpg'],
    reactions: { total: 3, counts, myReaction: 'wow' },
    groupPinned: true,
  });
});
