import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { queryClient } from '#/core/query';
import { useSocket } from '#/core/realtime/realtime';
import { usePopups } from '#/core/tell';
import { tap } from '#tests/see';
import { deliver } from '../../../localserver/messenger/messages';
import { settingsOf } from '../../../localserver/messenger/settings';
import { relations } from '../../../localserver/profile/relations';
import { currentScreen, openApp, press, type } from '#tests/app';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla, omar, , aarav, khalid] = world.people;
const FOLLOWED = '/apis/reel/myFollowering';

beforeEach(async () => {
  await signIn();
  queryClient.clear();
});
afterEach(() => usePopups.setState({ alerts: [] }));

test('a message that arrives brings its chat into the list, a place by its name; a failed strip is tried again', async () => {
  world.answerNext(FOLLOWED, { status: 400 });
  await openApp('ChatScreen');
  await screen.findByText(omar.name);
  await type('Search', 'khalid');
  const asked = () => world.heard('getConversations').length;
  const before = asked();
  const release = world.hold('conversations');
  deliver(world, khalid, layla, { text: 'Here' });
  await waitFor(() => expect(asked()).toBe(before + 1));
  deliver(world, khalid, layla, { text: 'Or rather' });
  deliver(world, khalid, layla, { messagetype: 'location', text: '{"latitude":25,"longitude":55}' });
  release();
  const row = (await screen.findByLabelText(/^3 unread messages/)).closest('[role=button]');
  await waitFor(() => expect(row?.textContent).toMatch(/Khalid.*Location/));
  expect(asked()).toBe(before + 2);
  await tap('Try again');
  await press('Noura');
  await waitFor(() => expect(currentScreen()).toBe('ChatDetails'));
});

test('a chat that is gone counts no unread messages', async () => {
  await openApp('ChatScreen');
  await waitFor(() => expect(useSocket.getState().socket?.connected).toBe(true));
  useSocket.setState({ unreadByPeer: { gone: 2 }, totalUnread: 2 });
  deliver(world, khalid, layla, { text: 'There' });
  await waitFor(() => expect(useSocket.getState().unreadByPeer).toEqual({ [khalid._id]: 1 }));
});

test('a contact is added with its calling code; a number opens its chat or an invitation', async () => {
  const opened = vi.spyOn(window, 'open').mockReturnValue(null);
  await openApp('HomeMessenger');
  await tap('Add Contact');
  await type('Full Name', 'Aaa');
  await type('Phone Number', '050 555 0100');
  await tap('Add');
  await press('OK');
  await type('Search...', 'aa');
  await press('+971505550100');
  await waitFor(() => expect(opened.mock.lastCall?.[0]).toMatch(/^sms:\+971505550100\?body=Hi%2C%20you/));
  await press(aarav.name);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ partner: aarav._id }));
});

test('a member is found on a page that failed once; a refused group keeps its name, and is then made once', async () => {
  const { follows } = relations(world);
  const last = world.people.findLast(({ _id }) => follows.has(layla._id, _id))!;
  await openApp('AddNewgroupscreen');
  await press(omar.name);
  world.answerNext(FOLLOWED, { status: 400 });
  await type('Search friends', last.name);
  await tap('Try again');
  await press(last.name);
  await waitFor(() => expect(screen.getByRole('button', { name: 'Next' }).ariaDisabled).not.toBe('true'));
  await tap('Next');

  const { privacy } = settingsOf(world, omar._id);
  privacy.groupsAdd = 'contacts';
  follows.remove(omar._id, layla._id);
  await type('Group name', '  Book club ');
  await tap('Create group');
  await screen.findByText(`You can't add ${omar.name} to groups.`);
  await press('OK');

  privacy.groupsAdd = 'everyone';
  const create = screen.getByRole('button', { name: 'Create group' });
  fireEvent.click(create);
  fireEvent.click(create);
  await screen.findByText('Group created');
  await waitFor(() => expect(screen.getAllByText('Book club')).toHaveLength(2));
  const sent = { groupName: 'Book club', members: [omar._id, last._id] };
  expect(world.callsTo('/apis/messaging/groups').map(({ body }) => body)).toEqual([sent, sent]);
});
