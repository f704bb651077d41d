import { expect, test } from 'vitest';
import { publishInteraction, readInteraction } from '#/core/session/interactions';
import { changeCommentCount } from './commentCount';
import type { DodovuPost } from './records';
import { settlePosts } from './settlePosts';

const liked = (total: number) => ({ total, counts: { like: total }, myReaction: 'like' });
const post: DodovuPost = {
  _id: 'post',
  comments: 3,
  shares: 5,
  reactions: { total: 7, counts: { like: 7 }, myReaction: null },
  userInfo: { userid: 'rania' },
  followStatus: 'not follow',
};

test('a post brings its newest counts to every card, but none from before what the viewer did', () => {
  const shown = () => [
    ...(['comments', 'shares', 'reactions'] as const).map((kind) => readInteraction('me', kind, 'post')),
    readInteraction('me', 'follow', 'rania'),
  ];
  settlePosts('me')(post);
  expect(shown()).toEqual([3, 5, post.reactions, undefined]);
  // Liked on another phone.
  settlePosts('me')({ ...post, reactions: liked(7) });
  expect(shown()).toEqual([3, 5, liked(7), undefined]);
  // An answer that leaves out whether the viewer likes it, and one after the like was taken back there.
  settlePosts('me')(post);
  expect(shown()[2]).toEqual(liked(7));
  settlePosts('me')({ ...post, viewer: 'me' });
  expect(shown()[2]).toEqual(post.reactions);

  const settle = settlePosts('me');
  changeCommentCount('me', post, 1);
  publishInteraction('me', 'shares', 'post', 6);
  publishInteraction('me', 'reactions', 'post', liked(8));
  publishInteraction('me', 'follow', 'rania', 'requested');
  settle({ ...post, followStatus: 'follow' });
  settlePosts('me')({ ...post, comments: undefined, shares: undefined });
  expect(shown()).toEqual([4, 6, liked(8), 'requested']);

  settlePosts('me')({ ...post, comments: 9, shares: 10, reactions: liked(90), followStatus: 'follow' });
  expect(shown()).toEqual([9, 10, liked(90), 'following']);
});
