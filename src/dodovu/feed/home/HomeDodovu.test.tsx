import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { notifySessionChanged, publishInteraction, readInteraction } from '#/core/session/interactions';
import { posts } from '../../../../localserver/feed/posts';
import { relations } from '../../../../localserver/profile/relations';
import { currentScreen, openApp, startApp, type } from '#tests/app';
import { rest, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { noteNewPost } from '../newPost';
import './HomeDodovu';

const { world } = server;
const [layla, omar] = world.people;
const TIMELINE = '/apis/feed/timeline';

test('a timeline whose early request has failed is asked for again as home opens', async () => {
  world.answerNext(TIMELINE, { status: 500 });
  await signIn('aarav@plendi.example');
  await expect.poll(() => world.callsTo(TIMELINE)[0]?.status).toBe(500);
  startApp();
  await screen.findAllByRole('button', { name: 'Comment' });
});

test('a comment counts although home’s early answer, which home takes later, is from before it', async () => {
  const [newest] = posts(world).all;
  const asked = world.callsTo(TIMELINE).length;
  const { _id } = await signIn('kwame@plendi.example');
  await expect.poll(() => world.callsTo(TIMELINE)[asked]?.status).toBe(200);
  publishInteraction(_id, 'comments', newest._id, 7654);
  startApp();
  await screen.findByText('7654 comments');
  expect(world.callsTo(TIMELINE)).toHaveLength(asked + 1);
});

test('what the viewer did is still there when the rows are built anew after a saved profile, and gone for another user', async () => {
  await signIn();
  relations(world).follows.remove(layla._id, omar._id);
  const [newest] = posts(world).all;
  const post = { author: omar._id, reactions: new Map(), otherReactions: { like: 4321 }, comments: [], shares: 6543 };
  Object.assign(newest, post);
  await openApp('HomeDodovu');
  const pressFirst = async (name: string) => fireEvent.click((await screen.findAllByRole('button', { name }))[0]);
  await pressFirst('Like');
  await screen.findByText('You and 4321 others');
  await pressFirst('Follow');
  await screen.findAllByText('Following');
  await pressFirst('Comment');
  await type('Write a comment...', 'Lovely');
  await pressFirst('Send comment');
  await screen.findByText('1 comment');
  publishInteraction(layla._id, 'shares', newest._id, 6544);

  notifySessionChanged();
  cleanup();
  startApp();
  for (const text of ['You and 4321 others', '1 comment', '6544 shares'])
    expect(await screen.findByText(text)).toBeTruthy();
  expect(readInteraction(layla._id, 'follow', omar._id)).toBe('following');

  await signIn('mei@plendi.example');
  await expect.poll(() => readInteraction(layla._id, 'follow', omar._id)).toBeUndefined();
});

test('new rows wait for a comment that is being written, after a while elsewhere and after a post of one’s own', async () => {
  await signIn();
  await openApp('HomeDodovu');
  await screen.findAllByRole('button', { name: 'Comment' });
  const [commented] = posts(world).all.splice(0, 1);
  act(() => navigationRef.navigate('NotificationPage'));
  await expect.poll(currentScreen).toBe('NotificationPage');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 660_000 });
  const asked = world.callsTo(TIMELINE).length;
  const answered = () =>
    world
      .callsTo(TIMELINE)
      .slice(asked)
      .map(({ status }) => status);
  const release = world.hold(TIMELINE);
  act(() => navigationRef.goBack());
  await expect.poll(answered).toHaveLength(1);

  fireEvent.click((await screen.findAllByRole('button', { name: 'Comment' }))[0]);
  const field = await type('Write a comment...', 'I was there, and');
  release();
  await expect.poll(answered).toEqual([200]);
  await rest();
  noteNewPost();
  await expect.poll(answered).toEqual([200, 200]);
  await rest();
  expect(field.isConnected).toBe(true);

  await tap('Close');
  await expect.poll(() => screen.queryByText(commented.caption)).toBeNull();
  vi.useRealTimers();
});
