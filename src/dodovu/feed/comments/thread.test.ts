import * as v from 'valibot';
import { expect, test } from 'vitest';
import { PostComment } from './records';
import { titleOf, toggledLike, withChange } from './thread';

const comment = (_id: string, more: object = {}) => v.parse(PostComment, { _id, ...more });

test.each([
  ['Comments', []],
  ['1 comment', [comment('a')]],
  ['3 comments', [comment('a', { deleted: true, replies: [{ _id: 'b' }] }), comment('c')]],
])('the title "%s"', (title, comments) => {
  expect(titleOf(comments)).toBe(title);
});

test('a change finds a reply, and leaves the others and the former list as they were', () => {
  const before = [comment('a', { replies: [{ _id: 'b' }, { _id: 'c' }] })];
  const [after] = withChange(before, 'c', { likes: 4 });
  expect([after, ...after.replies].map(({ likes }) => likes)).toEqual([0, 0, 4]);
  expect(before[0].replies[1].likes).toBe(0);
});

test.each([
  ['a like', { isLiked: false, likes: 2 }, { isLiked: true, likes: 3 }],
  ['taking it back', { isLiked: true, likes: 3 }, { isLiked: false, likes: 2 }],
  ['taking back one that was never counted', { isLiked: true, likes: 0 }, { isLiked: false, likes: 0 }],
])('%s', (_case, before, after) => {
  expect(toggledLike(comment('a', before))).toEqual(after);
});
