import { expect, test } from 'vitest';
import { BASE_URL } from '#/core/config';
import type { DodovuPost } from '../records';
import { ageOf, previewOf } from './original';

test.each<[string, Partial<DodovuPost>, object]>([
  [
    'a photo',
    { media: [{ type: 'image', url: 'a.JPG?x=1' }] },
    { isReel: false, isVideo: false, picture: `${BASE_URL}/a.JPG?x=1` },
  ],
  [
    'a video by its address',
    { videoUrl: ['/uploads/a.MOV?x=1'], thumbnail: '//t.jpg' },
    { isReel: false, isVideo: true, picture: `${BASE_URL}/t.jpg` },
  ],
  [
    'a video with its own picture',
    { media: [{ type: 'video', uri: 'a', thumbnail: 'file:///m.jpg' }], thumbnail: 't.jpg' },
    { isReel: false, isVideo: true, picture: 'file:///m.jpg' },
  ],
  [
    'a reel with a banner',
    { posttype: 'Reel', media: [{ type: 'video', url: 'a.mp4' }], bannerImage: 'b.jpg' },
    { isReel: true, isVideo: true, picture: `${BASE_URL}/b.jpg` },
  ],
  [
    'a reel without any picture',
    { posttype: 'Reel', videoUrl: 'a.mp4' },
    { isReel: true, isVideo: true, picture: undefined },
  ],
  ['words alone', { media: [], videoUrl: [] }, { isReel: false, isVideo: false, picture: undefined }],
])('%s on the card of a shared post', (_case, post, preview) => {
  expect(previewOf({ _id: '1', ...post })).toEqual(preview);
});

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const now = new Date(2026, 5, 15, 12).getTime();

test.each([
  [-MINUTE, 'just now'],
  [59_000, 'just now'],
  [90_000, '1m ago'],
  [59 * MINUTE, '59m ago'],
  [23 * 60 * MINUTE, '23h ago'],
  [26 * 60 * MINUTE, 'yesterday'],
  [2 * DAY, '2 days ago'],
  [10 * DAY, '1w ago'],
  [34 * DAY, '4w ago'],
  [40 * DAY, new Date(now - 40 * DAY).toLocaleDateString()],
])('%i milliseconds ago reads %j', (past, age) => {
  expect(ageOf(new Date(now - past).toISOString(), now)).toBe(age);
});

test('a time that is missing or none reads empty', () => {
  expect([ageOf(undefined, now), ageOf(null, now), ageOf('soon', now)]).toEqual(['', '', '']);
});
