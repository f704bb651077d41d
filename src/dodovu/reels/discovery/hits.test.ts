import { expect, test } from 'vitest';
import { coverOf, isReel, tagOf } from './hits';

test.each([
  [' ##Travel ', 'travel'],
  ['# Travel', ' travel'],
  [undefined, ''],
])('the hashtag %j is %j', (written, key) => expect(tagOf(written)).toBe(key));

const video = { type: 'video', url: 'a.mp4' };
test.each([
  [{ posttype: 'REEL', thumbnail: 'cover.jpg', media: [{ ...video, thumbnail: 'a.jpg' }] }, true, 'cover.jpg'],
  [{ posttype: 'Post', media: [{ ...video, thumbnail: 'a.jpg' }] }, true, 'a.jpg'],
  [{ media: [video] }, true, undefined],
  [{ media: [{ type: 'image', url: 'b.jpg' }] }, false, 'b.jpg'],
  [{}, false, undefined],
])('%j: a reel %j, with the picture %j', (fields, reel, cover) => {
  const post = { _id: '1', ...fields };
  expect([isReel(post), coverOf(post)]).toEqual([reel, cover]);
});
