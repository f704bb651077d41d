import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { apiClient } from '#/core/net/apiClient';
import { currentScreen, freshPhone, openApp, press } from '#tests/app';
import { answerAlert, rest, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { blankPost } from '../../../../localserver/feed/model';
import { posts, publish } from '../../../../localserver/feed/posts';

const { world } = server;
const FEED = '/apis/feed/reels';
const button = (name: string) => screen.findByRole('button', { name });

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('a first page that fails offers another try', async () => {
  world.answerNext(FEED, { status: 400 });
  await openApp('ShowReel');
  await screen.findByText("Couldn't load reels");
  await press('Try again');
  await screen.findByText('@Sunita Gurung');
  expect(document.querySelectorAll('video')).toHaveLength(1);
});

test('a page that brings nothing new is the last one', async () => {
  const { data } = await apiClient.get(FEED, { params: { limit: 2 } });
  const before = world.callsTo(FEED).length;
  const body = { ...(data as object), hasMore: true, nextCursor: 'again' };
  world.answerNext(FEED, { status: 200, body, times: 100 });
  await openApp('ShowReel');
  await expect.poll(() => world.callsTo(FEED).length - before).toBe(2);
  // The server has time for many more.
  await tap('Give stars');
  await screen.findByText('Lantern');
  expect(world.callsTo(FEED).length - before).toBe(2);
  world.switches.length = 0;
});

test.each(['ShowReels', 'SearchReels'] as const)('a reel that was deleted has left %s', async (list) => {
  const [me] = world.people;
  publish(world, { ...blankPost(me._id, 'Reel'), caption: 'Quokka' });
  await openApp(list, { initialQuery: 'quokka' });
  await press('Quokka');
  await tap('Reel options');
  await press('Delete reel');
  await answerAlert('Delete reel?', 'Delete');
  await screen.findByText('Reel deleted');
  await tap('Close reels');
  await expect.poll(currentScreen).toBe(list);
  await expect.poll(() => screen.queryByText('Quokka')).toBeNull();
});

test('an older record is asked for its like, a like that fails is taken back, and the feed comes at the next swipe', async () => {
  const [me] = world.people;
  // One of the oldest: no list has brought it yet.
  const reel = posts(world).all.findLast((post) => post.kind === 'Reel' && post.author !== me._id)!;
  reel.reactions.set(me._id, 'love');
  world.answerNext(FEED, { status: 400, times: 100 });
  const before = world.callsTo(FEED).length;
  await openApp('SingleReel', { reel: { _id: reel._id, username: reel.author, likes: 7 } });
  await screen.findByText('@user');
  const heart = await button('Like reel');
  await expect.poll(() => heart.getAttribute('aria-selected'), { timeout: 15_000 }).toBe('true');

  world.answerNext(`/apis/engagement/posts/${reel._id}/react`, { status: 400 });
  fireEvent.click(heart);
  await screen.findByText("Couldn't update your like");
  await screen.findByText('7');
  // On the page after it: a phone can't swipe a list of one page at all.
  await screen.findByText("Couldn't load reels");
  expect(world.callsTo(FEED).length - before).toBe(1);

  world.switches.length = 0;
  fireEvent.keyDown(window, { key: 'ArrowDown' });
  await screen.findByText('@Sunita Gurung');
});

test('gifts beyond the balance are locked; without a balance the server decides', async () => {
  world.people[0].coins = 50;
  await openApp('ShowReel');
  // However long a busy machine takes, this is a double tap.
  vi.useFakeTimers({ toFake: ['Date'] });
  await tap('Give stars');
  await press('Heart');
  vi.useRealTimers();
  await rest();
  const locked = async (name: string) =>
    (await screen.findByText(name)).closest('[role=button]')!.getAttribute('aria-disabled');
  expect([await locked('Lantern'), await locked('Pearl')]).toEqual([null, 'true']);
  await press('Heart');
  await screen.findByText('10 coins — 40 left');
  await screen.findByText('1.3K');

  world.answerNext('/apis/monetisation/wallet', { status: 400 });
  await tap('Give stars');
  await screen.findByText('Pearl');
  await rest();
  await press('Pearl');
  await screen.findByText("You don't have enough coins");
  await screen.findByLabelText('Your coins: 40');
  expect(await locked('Pearl')).toBe('true');

  world.answerNext('/apis/reel/gift', { status: 0, afterwards: true });
  await press('Heart');
  await screen.findByLabelText('Your coins: 30');

  world.answerNext('/apis/reel/gift', { status: 0, afterwards: true });
  world.answerNext('/apis/monetisation/wallet', { status: 0 });
  await press('Heart');
  await screen.findByLabelText('Your coins: —');
});
