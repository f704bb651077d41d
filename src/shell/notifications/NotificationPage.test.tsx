import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { notify } from '../../../localserver/shell/notifications';
import { currentScreen, openScreen } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla, omar] = world.people;

const fail = (path: string) =>
  world.switches.push({ device: localStorage.getItem('device-id')!, path, times: 1, status: 500 });
const press = (text: string) => fireEvent.click(screen.getByText(text));

beforeEach(() => signIn());

test('the list renews itself, opens a row and is marked read as a whole', async () => {
  await openScreen('NotificationPage');
  await screen.findByText(/and 12 others reacted/);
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
