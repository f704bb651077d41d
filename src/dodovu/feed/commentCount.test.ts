import { expect, test } from 'vitest';
import { readInteraction } from '#/core/session/interactions';
import { changeCommentCount, followServerCount } from './commentCount';
import type { DodovuPost } from './records';

test('a post that was asked for before the viewer commented doesn’t take their comment off the count', () => {
  const post = { _id: 'post', comments: 3 } as DodovuPost;
  const count = () => readInteraction('me', 'comments', post._id);
  const follow = followServerCount('me');
  changeCommentCount('me', post, 1);
  follow(post);
  expect(count()).toBe(4);
  followServerCount('me')({ ...post, comments: 6 });
  expect(count()).toBe(6);
});
