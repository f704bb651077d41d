import { act, fireEvent, screen, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { openNotification } from '#/core/notifications/open';
import { eventOf } from '#/core/notifications/records';
import { usePopups } from '#/core/tell';
import { addMember } from '../../../../localserver/groups/members';
import { blankGroup, type Group, groups } from '../../../../localserver/groups/model';
import { openApp, press, type } from '#tests/app';
import { rest } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla, omar, noura, aarav] = world.people;
let group: Group;
let path: string;

beforeEach(async () => {
  await signIn();
  usePopups.setState({ alerts: [] });
  group = blankGroup('Night Owls');
  path = `/apis/groups/${group._id}`;
  groups(world).set(group._id, group);
  addMember(world, group, layla._id, 'owner');
  addMember(world, group, omar._id);
  group.requests.set(noura._id, { _id: 'request', note: 'I never sleep', at: Date.now() });
  group.rules = ['First', 'Second'].map((title) => ({ _id: title, title, description: '' }));
});

async function open(tab?: string) {
  await openApp('GroupAdmin', { groupId: group._id });
  await screen.findByText('Night Owls');
  await screen.findByText('I never sleep');
  if (tab) await press(tab);
}

async function answer(title: string, button: string) {
  const alert = (await screen.findByText(title)).closest<HTMLElement>('[aria-modal=true]')!;
  fireEvent.click(within(alert).getByRole('button', { name: button }));
  await expect.poll(() => screen.queryByText(title)).toBeNull();
}

test('no reload brings back a card under review; a failed review does, also when the reload fails', async () => {
  await open();
  const release = world.hold(`${path}/requests/${noura._id}/approve`, { status: 503 });
  await press('Approve');
  await press('Requests');
  await expect.poll(() => world.callsTo(`${path}/requests`).at(1)?.status).toBe(200);
  world.answerNext(`${path}/requests`, { status: 503 });
  expect(screen.queryByText('I never sleep')).toBeNull();
  release();
  await answer('Could not update', 'OK');
  await rest();
  await press('Approve');
  await expect.poll(() => group.members.has(noura._id)).toBe(true);
  expect(screen.queryByText('I never sleep')).toBeNull();
});

test('a notification about a request shows it, also where the group’s requests are open already', async () => {
  await open('Members');
  group.requests.set(aarav._id, { _id: 'another', note: 'Nor do I', at: Date.now() });
  await openNotification(eventOf({ type: 'group_request', groupId: group._id }), layla._id);
  await screen.findByText('Nor do I');
});

test('a double tap on "Decline" answers one person', async () => {
  group.requests.set(aarav._id, { _id: 'another', note: 'Nor do I', at: Date.now() });
  await open();
  const answers = () => world.calls.filter(({ path: called }) => called.endsWith('/reject'));
  const decline = () => fireEvent.click(screen.getAllByRole('button', { name: 'Decline' })[0]);
  await rest();
  vi.useFakeTimers({ toFake: ['Date'] });
  decline();
  await expect.poll(() => screen.getAllByText('Decline')).toHaveLength(1);
  decline();
  vi.useRealTimers();
  await rest();
  expect(answers()).toHaveLength(1);
  decline();
  await screen.findByText('No member requests');
  await expect.poll(() => group.requests.size).toBe(0);
});

test.each([
  ['Posts', 'posts/pending', 'No posts to review'],
  ['Members', 'members', omar.name],
  ['Banned', 'banned', 'No banned members'],
])('%s that failed to load say why, and recover', async (tab, address, shown) => {
  world.answerNext(`${path}/${address}`, { times: 9, status: 403, body: { message: 'Not for you' } });
  await open(tab);
  await screen.findByText('Not for you');
  expect(screen.queryByText(shown)).toBeNull();
  world.switches.length = 0;
  await press('Retry');
  await screen.findByText(shown);
});

test('three quick switches on a slow server, one refused: the screen shows what the server holds', async () => {
  await open('Settings');
  for (const how of [{ delay: 300 }, { status: 500 }, {}]) world.answerNext(`${path}/settings`, how);
  const switches = ['Approve member posts', 'Members can invite', 'Approve new members'].map((name) =>
    screen.getByLabelText(name),
  );
  const states = (attribute: string) => switches.map((one) => one.getAttribute(attribute) === 'true');
  for (const one of switches) fireEvent.click(one);
  expect(states('aria-disabled')).toEqual([true, true, true]);
  await answer('Could not save', 'OK');
  await expect.poll(() => states('aria-disabled')).toEqual([false, false, false]);
  expect(states('aria-checked')).toEqual([true, true, true]);
  expect(group.settings).toMatchObject({ postPolicy: 'approval', membersCanInvite: true, approveMembers: true });
});

test('a rule that the server took is not offered again; deleting the edited rule ends the edit', async () => {
  await open('Settings');
  const field = (await type('Rule, e.g. Be kind and courteous', ' Third ')) as HTMLInputElement;
  world.answerNext(path, { status: 500 });
  await press('Add rule');
  await answer("Couldn't load this", 'OK');
  expect(field.value).toBe('');

  fireEvent.click(screen.getAllByLabelText('Edit rule')[0]);
  expect(field.value).toBe('First');
  fireEvent.click(screen.getAllByLabelText('Delete rule')[0]);
  await answer('Delete this rule?', 'Delete');
  await screen.findByText('Third');
  expect(field.value).toBe('');

  const up = screen.getByLabelText('Move rule up');
  await expect.poll(() => up.getAttribute('aria-disabled')).toBeNull();
  fireEvent.click(up);
  await expect.poll(() => group.rules.map(({ title }) => title)).toEqual(['Third', 'Second']);
});

test('what another admin has changed meanwhile stays, and shows after a save or a refusal', async () => {
  await open('Settings');
  for (const typed of ['A slip', group.description]) await type('What is this group about?', typed);
  group.description = 'We meet at ten';
  group.rules.push({ _id: 'Third', title: 'Third', description: '' });
  await type('Name', 'Night Birds ');
  await press('Save');
  await screen.findByDisplayValue('We meet at ten');
  expect(group).toMatchObject({ name: 'Night Birds', description: 'We meet at ten' });

  const moveFirst = () => fireEvent.click(screen.getAllByLabelText('Move rule down')[0]);
  moveFirst();
  await answer('Could not reorder', 'OK');
  await screen.findByText('Third');
  await expect.poll(() => screen.getAllByLabelText('Move rule down')[0].getAttribute('aria-disabled')).toBeNull();
  moveFirst();
  await expect.poll(() => group.rules.map(({ title }) => title)).toEqual(['Second', 'First', 'Third']);
});

test('an event that is edited keeps the time that others of the staff have given it meanwhile', async () => {
  const event = { _id: 'event', title: 'Full moon', description: '', location: '', link: '', isOnline: false };
  group.events = [{ ...event, startsAt: Date.now() + 1e8, answers: new Map() }];
  await openApp('GroupScreen', { groupId: group._id, tab: 'events' });
  await press('Edit');
  const startsAt = Date.now() + 2e8;
  Object.assign(group.events[0], { startsAt });
  await type('Location', 'On the roof');
  await press('Save event');
  await screen.findByText('On the roof');
  expect(group.events[0]).toMatchObject({ ...event, location: 'On the roof', startsAt });
});

test('who hands the group over stays an admin, and can do nothing to the new owner', async () => {
  await open('Members');
  await press(omar.name);
  await press('Transfer ownership');
  await answer('Transfer ownership?', 'Transfer');
  await screen.findByText('Admin');
  await expect.poll(() => screen.queryByRole('button', { name: new RegExp(omar.name) })).toBeNull();
  await press('Settings');
  await expect.poll(() => screen.queryByText('Delete group')).toBeNull();
});

test('no way leads back into a deleted group', async () => {
  await open();
  const params = { groupId: group._id };
  const routes = [{ name: 'NotificationPage' }, { name: 'GroupScreen', params }, { name: 'GroupAdmin', params }];
  act(() => navigationRef.reset({ index: 2, routes: routes as never }));
  await press('Settings');
  fireEvent.click(await screen.findByRole('button', { name: 'Delete group' }));
  await answer('Delete group?', 'Delete group');
  await expect
    .poll(() => navigationRef.getRootState()?.routes.map(({ name }) => name))
    .toEqual(['NotificationPage', 'Groups']);
});
