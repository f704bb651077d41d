import * as v from 'valibot';
import { expect, test } from 'vitest';
import { BASE_URL } from '#/core/config';
import { adaptFeedCard } from '../feedPages';
import { mediaAddress } from './mediaAddress';
import { Post } from '../records';

const page = { requestId: 'r', sessionId: 's', rankerVersion: 1 };
const card = (more: object): any => ({
  id: 'p',
  kind: 'post',
  caption: 'Hi',
  media: [],
  reactionCounts: {},
  presentation: { background: {}, overlays: {} },
  author: { id: 'a', name: 'Sara', avatarUrl: '/uploads/a.jpg', verified: true, accountType: 'personal' },
  counts: { reactions: 1, comments: 0, shares: 0, views: 0 },
  viewer: { reaction: 'love', saved: false, isOwner: false, followsAuthor: true },
  ...more,
});

test('a reel has one address and reports itself as a reel, whatever page it came on', () => {
  const reel = adaptFeedCard(
    card({
      kind: 'reel',
      media: [{ url: 'uploads/r.mp4', durationMs: 1500 }],
      recommendation: { impressionId: 'i', surface: 'other' },
    }),
    page,
    'me',
  );
  expect(reel).toMatchObject({
    posttype: 'Reel',
    videoUrl: `${BASE_URL}/uploads/r.mp4`,
    liked: true,
    followStatus: 'follow',
  });
  expect(reel.media![0]).toMatchObject({ duration: 1.5, thumbnail: null });
  expect(reel._feed).toEqual({ impressionId: 'i', contentId: 'p', surface: 'reels', ...page });
});

test('a shared post names its author as a person', () => {
  const { sharepost } = adaptFeedCard(card({ sharedPost: { card: card({ id: 'q' }) } }), page, 'me');
  expect(sharepost![0].originalPost).toMatchObject({
    _id: 'q',
    username: { _id: 'a', name: 'Sara', image: `${BASE_URL}/uploads/a.jpg` },
  });
});

test("what can't be read of a post is missing, and the rest is there", () => {
  const read = v.parse(Post, {
    _id: 'p',
    videoTitle: 'Hi',
    location: {},
    xtime: 1_700_000_000,
    media: null,
    reactions: { total: 2 },
    taggedUsers: [null, { _id: 'a' }],
    stars: 5,
  });
  expect(read).toMatchObject({
    videoTitle: 'Hi',
    xtime: null,
    media: [],
    reactions: { total: 2, counts: {}, myReaction: null },
    taggedUsers: [{ _id: 'a', name: '' }],
    stars: 5,
  });
  expect(read.location).toBeUndefined();
});

test.each([
  ['uploads/1.jpg', `${BASE_URL}/uploads/1.jpg`],
  ['//uploads/1.jpg', `${BASE_URL}/uploads/1.jpg`],
  ['HTTPS://else.where/1.jpg', 'HTTPS://else.where/1.jpg'],
  [{ uri: 'content://1' }, 'content://1'],
  [['uploads/1.jpg'], null],
  ['', null],
  [undefined, null],
])('the address of %j', (value, address) => {
  expect(mediaAddress(value)).toBe(address);
});
