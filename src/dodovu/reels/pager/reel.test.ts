import { expect, test } from 'vitest';
import type { DodovuPost } from '#/dodovu/feed/records';
import { captionAt, formatCount, mediumOf, mergeReels } from './reel';

test.for<[DodovuPost['videoUrl'], string, type?: string]>([
  ['uploads/a.mp4?token=1', 'video'],
  [['uploads/a.MOV'], 'video'],
  [{ uri: '/uploads/a.webm' }, 'video'],
  ['uploads/a.JPG', 'picture'],
  ['uploads/page?file=a.mp4', 'text'],
  ['https://cdn.example/a?id=5', 'video', 'video'],
  ['https://cdn.example/a?id=5', 'picture', 'image'],
  [undefined, 'text', 'video'],
])('%j shows as %s', ([videoUrl, kind, type]) => expect(mediumOf({ videoUrl, media: [{ type }] }).kind).toBe(kind));

test('counts are short', () => {
  expect([999, 1000, 1050, 999_999, 2_500_000, -3, NaN].map(formatCount).join(' ')).toBe(
    '999 1.0K 1.1K 1000.0K 2.5M 0 0',
  );
});

test('a reel that comes again keeps its place and its stars, and the list has an end', () => {
  const feed = Array.from({ length: 320 }, (_, index) => ({ _id: String(index), likes: 2 }));
  const merged = mergeReels([{ _id: '5', likes: 1, stars: 40 }, ...feed]);
  expect(merged.slice(0, 2)).toEqual([{ _id: '5', likes: 2, stars: 40 }, feed[0]]);
  expect(merged).toHaveLength(310);
});

test('a caption shows from its start to its end, once captions are ready', () => {
  const segments = [
    { start: 0, end: 2, text: 'one' },
    { start: 2, end: 4, text: 'two' },
  ];
  const at = (seconds: number, status = 'ready') => captionAt({ _id: 'r', captions: { status, segments } }, seconds);
  expect([at(2), at(2.1), at(4.5), at(1, 'processing')]).toEqual(['one', 'two', undefined, undefined]);
});
