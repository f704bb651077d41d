import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { emit } from '#/core/events';
import { apiClient } from '#/core/net/apiClient';
import { NOTIFICATIONS_CHANGED } from '#/core/notifications/markRead';
import { queryClient } from '#/core/query';
import { notify } from '../../../localserver/shell/notifications';
import { currentScreen, openScreen, scrollToEnd } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla, omar] = world.people;

const LIST = '/apis/notification/';
const fail = (path: string) => world.answerNext(path, { status: 500 });
const follower = (name: string) => ({ _id: name, type: 'follow', actor: { _id: omar._id, name } });
const listOf = (name: string, hasMore = false) => ({ status: 200, body: { notifications: [follower(name)], hasMore } });
const press = (text: string) => fireEvent.click(screen.getByText(text));

beforeEach(async () => {
  queryClient.clear();
  await signIn();
});

test('the list renews itself, opens a row and is marked read as a whole', async () => {
  await openScreen('NotificationPage');
  await screen.findByText(/and 12 others reacted/);
  await waitFor(() => expect(world.online()).toContain(layla._id));
  notify(world, layla._id, { type: 'group_invite', actorId: omar._id, preview: 'Night Swimmers', groupId: 'swimmers' });
  fireEvent.click(await screen.findByText(/join .*Night Swimmers/));
  await waitFor(() => expect(currentScreen()).toBe('GroupScreen'));
  act(() => navigationRef.goBack());

  press('Unread');
  await screen.findByText(/and 12 others reacted/);
  expect(screen.queryByText(/join .*Night Swimmers/)).toBeNull();
  fail('/apis/notification/read');
  press('Mark all read');
  await screen.findByText('Could not mark notifications read');
  press('OK');
  press('Mark all read');
  await screen.findByText('You are all caught up');
});

test('a first load that failed is made good by the next reload', async () => {
  fail(LIST);
  await openScreen('NotificationPage');
  await screen.findByText('Something went wrong on our side');
  emit(NOTIFICATIONS_CHANGED);
  await screen.findByText(/and 12 others reacted/);
});

test('a slow reload does not undo a newer one', async () => {
  await openScreen('NotificationPage');
  await screen.findByText(/and 12 others reacted/);
  world.answerNext(LIST, { ...listOf('Older'), delay: 500 });
  emit(NOTIFICATIONS_CHANGED);
  await waitFor(() => expect(world.switches).toEqual([]));
  world.answerNext(LIST, listOf('Newer'));
  emit(NOTIFICATIONS_CHANGED);
  await screen.findByText('Newer');
  // As slow and sent later: when this one is back, the other has had its turn.
  world.answerNext('/apis/auth/verifyToken', { delay: 500 });
  await apiClient.get('/apis/auth/verifyToken');
  expect(screen.queryByText('Older')).toBeNull();
  screen.getByText('Newer');
});

test.each([
  ['NotificationPage', LIST, listOf],
  [
    'HomeDodovu',
    '/apis/feed/stories',
    (name: string) => ({ status: 200, body: { rings: [{ user: { _id: name, name } }] } }),
  ],
] as const)('%s is up to date after another app was in front', async (screenName, path, answerOf) => {
  const answerWith = (name: string) => {
    world.switches.length = 0;
    world.answerNext(path, { ...answerOf(name), times: 100 });
  };
  answerWith('Older');
  await openScreen(screenName);
  await screen.findByText('Older');
  answerWith('Newer');
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  await screen.findByText('Newer');
  world.switches.length = 0;
});

test('a filter begins with the spinner, also one that was open before', async () => {
  world.answerNext(LIST, listOf('Earlier'));
  await openScreen('NotificationPage');
  await screen.findByText('Earlier');
  world.answerNext(LIST, listOf('Not read'));
  press('Unread');
  await screen.findByText('Not read');
  press('All');
  expect(screen.queryByText(/Earlier|Not read/)).toBeNull();
  await screen.findByText(/and 12 others reacted/);
});

test("a next page that failed shows the server's message and can be tried again", async () => {
  world.answerNext(LIST, listOf('First', true));
  await openScreen('NotificationPage');
  const row = await screen.findByText('First');
  world.answerNext(LIST, { status: 429, body: { message: 'Slow down a little' } });
  await waitFor(() => {
    scrollToEnd(row);
    screen.getByText('Slow down a little');
  });
  world.answerNext(LIST, listOf('Second'));
  press('Try again');
  await screen.findByText('Second');
  screen.getByText('First');
});

test('a name without end leaves room for what its owner did', async () => {
  world.answerNext(LIST, listOf('x'.repeat(10_000)));
  await openScreen('NotificationPage');
  await screen.findByText(/^x{10,40}…$/);
});

test.each([
  ['story_response', '/apis/postreel/post/some', { post: { _id: 'some', username: omar._id } }, 'StoryViewer'],
  ['live_started', '/apis/live/streams/some', { stream: { _id: 'some', status: 'live' } }, 'InteractiveRoom'],
])('a %s opens without a record of whose it is', async (type, path, body, screenName) => {
  const row = { ...follower('Sara'), type, postId: 'some', streamId: 'some' };
  world.answerNext(LIST, { status: 200, body: { notifications: [row] } });
  world.answerNext(path, { status: 200, body });
  await openScreen('NotificationPage');
  fireEvent.click(await screen.findByText(/Sara/));
  await waitFor(() => expect(currentScreen()).toBe(screenName));
});

test.each([
  ['story_response', '/apis/postreel/post/some', { post: { _id: 'some' } }],
  ['call_incoming', '/apis/messaging/calls/active', {}],
])('a %s that is slow to open gives way to the next row', async (type, path, body) => {
  const rows = [{ ...follower('Sara'), type, postId: 'some' }, follower('Noor')];
  world.answerNext(LIST, { status: 200, body: { notifications: rows } });
  await openScreen('NotificationPage');
  const slow = await screen.findByText(/Sara/);
  const before = world.callsTo(path).length;
  const release = world.hold(path, { status: 200, body });
  // Once it is marked as read, the list would be loaded anew.
  fail('/apis/notification/read');
  fireEvent.click(slow);
  fireEvent.click(slow);
  await waitFor(() => expect(world.callsTo(path)).toHaveLength(before + 1));
  fireEvent.click(screen.getByText(/Noor/));
  await waitFor(() => expect(currentScreen()).toBe('UserProfile'));
  release();
  // As this is sent later, the first row would have been opened by now.
  await apiClient.get('/apis/auth/verifyToken');
  expect(currentScreen()).toBe('UserProfile');
  expect(world.callsTo(path)).toHaveLength(before + 1);
});

test('a setting that the server did not take goes back', async () => {
  await openScreen('NotificationSettings');
  const likes = await screen.findByRole('switch', { name: 'Reactions to your posts' });
  expect(
    [likes, screen.getByRole('switch', { name: 'Story views' })].map(
      (one) => one.ariaChecked ?? one.getAttribute('aria-checked'),
    ),
  ).toEqual(['true', 'false']);
  fail('/apis/notification/preferences');
  fireEvent.click(likes);
  await waitFor(() => expect(likes.getAttribute('aria-checked')).toBe('false'));
  await screen.findByText('Settings not saved');
  await waitFor(() => expect(likes.getAttribute('aria-checked')).toBe('true'));
});

test('settings that the server changes along with the pressed one follow it', async () => {
  const answer = (preferences: object) =>
    world.answerNext('/apis/notification/preferences', { status: 200, body: { preferences } });
  const isOn = (name: string) => screen.getByRole('switch', { name }).getAttribute('aria-checked');
  answer({ likes: false, follows: null });
  await openScreen('NotificationSettings');
  await screen.findByText('New followers');
  expect(['Reactions to your posts', 'New followers'].map(isOn)).toEqual(['false', 'true']);
  answer({ push: false, likes: false, follows: false });
  press('Push notifications');
  await waitFor(() => expect(isOn('New followers')).toBe('false'));
});
