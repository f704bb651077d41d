import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { storage } from '#/core/storage';
import { openScreen, press, type } from '#tests/app';
import { answerAlert, rest, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const stack = () => navigationRef.getRootState()?.routes.map((route) => route.name);
const tab = (label: string) => fireEvent.click(screen.getAllByLabelText(label).at(-1)!);

afterEach(() => void vi.useRealTimers());

test('tabs lead back to what is open, and the stack outlives the night', async () => {
  await signIn();
  await openScreen('MyProfile');
  navigationRef.navigate('NotificationPage');
  await expect.poll(stack).toEqual(['HomeDodovu', 'MyProfile', 'NotificationPage']);
  await screen.findByText('Notifications');
  tab('Your profile and settings');
  await expect.poll(stack).toEqual(['HomeDodovu', 'MyProfile']);

  await press('Appearance');
  await press('Dark');
  expect(await screen.findByText('Always dark')).toBeTruthy();
  expect(await storage.get('appearance:mode')).toBe('dark');
  expect(stack()).toEqual(['HomeDodovu', 'MyProfile']);

  tab('Marketplace');
  await expect.poll(stack).toEqual(['HomeDodovu', 'MyProfile', 'MarketPlace']);
});

test('a tab takes away no post in the writing, but leads back to it and asks', async () => {
  await signIn();
  await openScreen('GroupComposer', { groupId: '1' });
  for (const [text, below] of [
    ['Anyone for a swim?', ['HomeDodovu', 'GroupComposer']],
    ['', ['HomeDodovu']],
  ] as const) {
    await type('Write something...', text);
    act(() => navigationRef.navigate('NotificationPage'));
    await screen.findByText('Notifications');
    tab('Home feed');
    await expect.poll(stack).toEqual(below);
    if (text) await answerAlert('Discard post?', 'Keep editing');
  }
});

test.each([
  ['CreatePost', "What's on your mind?", 'Close', undefined],
  ['CreateDodovuGroup', 'Name your group', 'Close', 'Create'],
  ['CompanyJobpost', 'Job Title', 'Back', 'Continue'],
  ['CreateAds', 'Enter title', 'Back', 'Continue'],
] as const)('a tab leads back to a begun %s, which is then left as ever', async (name, label, leave, under) => {
  await signIn();
  await openScreen(name, { type: 'company' });
  const visit = async (below: string[]) => {
    act(() => navigationRef.navigate('NotificationPage'));
    await screen.findByText('Notifications');
    vi.useFakeTimers({ toFake: ['Date'] });
    tab('Home feed');
    await expect.poll(stack).toEqual(below);
  };
  const field = (await type(label, 'Swimmers')) as HTMLInputElement;
  await visit(['HomeDodovu', name]);
  // The second half of a double tap sends nothing.
  if (under) await tap(under);
  await rest();
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect([field.isConnected, field.value]).toEqual([true, 'Swimmers']);
  tab(leave);
  await expect.poll(stack).toEqual(['HomeDodovu']);

  act(() => navigationRef.navigate(name as any, { type: 'company' } as any));
  await type(label, '');
  await visit(['HomeDodovu']);
});

test('a post that is out closes nothing that was begun beneath it, and is no longer in the way', async () => {
  await signIn();
  await openScreen('GroupComposer', { groupId: '1' });
  await type('Write something...', 'Anyone for a swim?');
  const post = async () => {
    act(() => navigationRef.navigate('CreatePost'));
    await type("What's on your mind?", 'Rain again');
    fireEvent.click((await screen.findAllByRole('button', { name: 'Post' })).at(-1)!);
  };
  await rest();
  vi.useFakeTimers({ toFake: ['Date'] });
  await post();
  await expect.poll(stack).toEqual(['HomeDodovu', 'GroupComposer']);
  // The second half of a double tap sends nothing.
  await tap('Post');
  vi.useRealTimers();
  await rest();
  expect(server.world.callsTo('/apis/groups/1/posts')).toEqual([]);
  expect(screen.getByDisplayValue('Anyone for a swim?')).toBeTruthy();
  expect(screen.queryByText('Discard post?')).toBeNull();
  await type('Write something...', '');

  const release = server.world.hold('/apis/postreel/updatePost');
  await post();
  act(() => navigationRef.navigate('NotificationPage'));
  await screen.findByText('Notifications');
  release();
  await expect.poll(() => server.world.callsTo('/apis/postreel/updatePost')[1]?.status).toBe(200);
  await rest();
  tab('Home feed');
  await expect.poll(stack).toEqual(['HomeDodovu']);
});

test('a wall or post that is open further down stays in its place', async () => {
  const [, omar] = server.world.people;
  await signIn();
  await openScreen('MyWall', { userid: omar._id });
  const first = navigationRef.getCurrentRoute()!.key;
  act(() => navigationRef.navigate('NotificationPage'));
  for (const params of [{ userid: omar._id }, { userid: omar._id }, undefined])
    act(() => navigationRef.navigate('MyWall', params));
  expect(stack()).toEqual(['HomeDodovu', 'MyWall', 'NotificationPage', 'MyWall', 'MyWall']);
  expect(navigationRef.getRootState()?.routes[1].key).toBe(first);
});

test('going round by the hub piles nothing up', async () => {
  await signIn();
  await openScreen('MarketPlace');
  act(() => navigationRef.navigate('JobDashboard'));
  await screen.findByText('Upload');
  tab('Back');
  await screen.findByText('Dodovu');
  expect(stack()).toEqual(['HomeDodovu', 'MarketPlace', 'HomeScreen']);
  tab('Marketplace');
  await expect.poll(stack).toEqual(['HomeDodovu', 'MarketPlace']);
});

test('sunset waits for a kept screen, also while another one covers it', async () => {
  await storage.remove('appearance:mode');
  await signIn();
  await openScreen('DeleteAccount');
  act(() => navigationRef.navigate('Details', { itemId: '7' }));
  const before = await screen.findByText('Item ID: 7');
  const tabBefore = screen.getAllByLabelText('Home feed')[0];
  act(() => {
    (window as any).happyDOM.settings.device.prefersColorScheme = 'dark';
    window.dispatchEvent(new Event('resize'));
  });
  expect(before.isConnected).toBe(true);

  act(() => navigationRef.dispatch(StackActions.popToTop()));
  await expect.poll(() => tabBefore.isConnected).toBe(false);
});
