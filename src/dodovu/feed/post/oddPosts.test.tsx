import { screen, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { queryClient } from '#/core/query';
import { cardOf, posts, recordOf } from '../../../../localserver/feed/posts';
import { openApp } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla] = world.people;
const [seeded] = posts(world).all;
const odd = { not: 'a text' };
const endless = 'N'.repeat(10_000);

beforeEach(async () => {
  await signIn();
  queryClient.clear();
});

const answerNext = (path: string, body: object) =>
  world.switches.push({ device: world.calls.at(-1)!.device, path, times: 1, status: 200, body });

const card = (caption: string, more: object = {}) => ({
  ...cardOf(world, layla, seeded),
  id: caption,
  caption,
  ...more,
});
const record = (videoTitle: string, more: object) => ({ ...recordOf(world, layla, seeded), videoTitle, ...more });

async function openTimeline(...items: object[]) {
  answerNext('/apis/feed/timeline', { items });
  await openApp('HomeDodovu');
}

test.each([
  ['place', { presentation: { place: { name: odd } } }],
  ['feeling', { presentation: { feeling: { label: odd, emoji: odd }, taggedUsers: odd } }],
  ['colour', { presentation: { background: { color: 7, size: odd }, overlays: 'none' } }],
  ['picture', { media: [{ url: 'uploads/a.jpg', width: '800', height: odd }, null] }],
  ['author', { author: { id: 'a', name: odd, avatarUrl: 7 }, publishedAt: odd, language: 7 }],
  ['counts', { counts: { reactions: odd, comments: '2' }, reactionCounts: 'many', viewer: { reaction: 7 } }],
  ['shared post', { sharedPost: { card: card('Shared', { presentation: { background: { color: [7] } } }) } }],
  ['unreadable shared post', { sharedPost: { card: { id: 7 } } }],
])('the timeline shows a post with an odd %s, and those around it', async (_case, more) => {
  await openTimeline(card('The odd one', more), card('The next one'));
  expect(await screen.findByText('The odd one')).toBeTruthy();
  expect(screen.getByText('The next one')).toBeTruthy();
});

test('an ad shows what can be read of it', async () => {
  answerNext('/apis/ads/v2/delivery/feed', {
    ads: [{ deliveryId: 'd', slot: 1, headline: 'Dates from Liwa', primaryText: odd, media: [7], advertiser: 7 }],
  });
  await openTimeline(card('Above the ad'));
  expect(await screen.findByText('Dates from Liwa')).toBeTruthy();
});

test.each([
  [9000, '30px'],
  ['-4', '13px'],
  ['23', '23px'],
  ['large', '15px'],
])('a caption of size %j is drawn at %s', async (size, drawn) => {
  await openTimeline(card('Sized', { presentation: { background: { size } } }));
  expect((await screen.findByText('Sized')).style.fontSize).toBe(drawn);
});

test('a post by itself, the post that it shares and its comments show what can be read of them', async () => {
  const originalPost = record('Shared', { username: { _id: 'a', name: odd }, xtime: odd, media: [{ url: odd }] });
  const media = [{ type: 'video', url: 'uploads/a.mp4', duration: odd }];
  answerNext(`/apis/postreel/post/${seeded._id}`, {
    post: record('The odd one', { xfontsize: { toString: 1 }, media, sharepost: [{ originalPost }] }),
  });
  answerNext(`/apis/engagement/posts/${seeded._id}/comments`, {
    comments: [
      { _id: '1', message: 'Odd', author: { name: odd }, likes: '3', timestamp: odd, replies: odd },
      { _id: '2', message: 'Long', author: { name: endless }, replyTo: { name: endless } },
    ],
  });
  await openApp('PostDetail', { postId: seeded._id, commentId: '1' });
  const sheet = await screen.findByRole('dialog');
  expect(await within(sheet).findByText('Odd')).toBeTruthy();
  expect(sheet.textContent.length).toBeLessThan(500);
  expect(screen.getByText('The odd one')).toBeTruthy();
  expect(screen.getByText('Shared')).toBeTruthy();
});
