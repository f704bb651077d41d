import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { groups } from '../../localserver/groups/model';
import { notifications } from '../../localserver/shell/notifications';
import { logIn, newDevice, server, shown } from './walk';

const see = (page: Page, text: string | RegExp) => shown(page, text).first().waitFor();
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
const open = (page: Page, name: string, params?: object) =>
  page.evaluate((route) => globalThis.plendiOpen!(route.name, route.params), { name, params });

async function press(page: Page, ...texts: string[]) {
  for (const text of texts) await shown(page, text).last().click();
}

async function pick(page: Page, control: string, ...files: string[]) {
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), press(page, control)]);
  await chooser.setFiles(files.map((file) => `localserver/media/${file}`));
}

test('a hidden group, from its first invitation to its end', { timeout: 180_000 }, async () => {
  // Her banners would lie on the controls that she presses next, for seconds each.
  notifications(server.world).preferences.set(server.world.people[0]._id, { push: false });
  const [owner, member] = await Promise.all([newDevice(), newDevice()]);
  await Promise.all([logIn(owner), logIn(member, 'aarav@plendi.example')]);

  await open(owner, 'Groups');
  await button(owner, 'Create group').click();
  await pick(owner, 'Add a cover photo', 'posts/reef.jpg');
  await see(owner, 'Change');
  await owner.getByLabel('Name your group').fill('Night Swimmers');
  await press(owner, 'Private', 'Hide group', 'Create');
  await see(owner, 'Hidden group');
  await press(owner, 'Invite', 'Aarav Menon', 'Send', 'OK');

  await member.getByRole('status').filter({ hasText: 'invited you' }).click();
  await see(member, 'This group is private');
  await press(member, 'Accept invitation');
  await see(member, '2 members');

  // His post waits for her.
  await button(owner, 'Admin tools').click();
  await press(owner, 'Settings', 'Approve member posts');
  await owner.getByRole('switch', { name: 'Approve member posts', checked: true }).waitFor();
  await press(member, 'Write something...');
  await member.getByPlaceholder('Write something...').fill('Warm as soup tonight');
  await pick(member, 'Photo', 'posts/beach.jpg', 'posts/moon.jpg');
  await button(member, 'Remove photo').waitFor();
  await pick(member, 'Video', 'clips/waves.mp4');
  await see(member, '0:06');
  await press(member, 'Post');
  await see(member, 'Submitted for review');
  await press(member, 'OK');
  await see(member, 'No posts yet');

  await press(owner, 'Posts', 'Approve');
  await member.getByRole('status').filter({ hasText: 'was approved' }).click();
  await see(member, 'Warm as soup tonight');
  await button(owner, 'Back').click();
  await button(owner, 'Post options').click();
  await press(owner, 'Feature post');
  await see(owner, 'Featured');

  // An event, opened from its notification.
  await press(owner, 'Events', 'Create event');
  await owner.getByLabel('Title').fill('Full moon swim');
  await press(owner, 'Save event');
  await member.getByRole('status').filter({ hasText: 'Group event' }).click();
  await press(member, 'Going');
  await see(member, 'Going: 1 · Interested: 0');

  await press(member, 'Group chat');
  await press(owner, 'Group chat');
  await member.getByPlaceholder('Type a message').fill('Bring towels');
  await button(member, 'Send message').click();
  await see(owner, 'Bring towels');

  await Promise.all([owner.goBack(), member.goBack()]);
  await press(member, 'Joined', 'Leave group');
  await member.getByRole('alertdialog').getByText('Leave group', { exact: true }).click();
  await member.waitForURL('**/HomeDodovu');
  await press(owner, 'Joined', 'Leave group');
  await see(owner, 'You created this group');
  await press(owner, 'OK');
  await button(owner, 'Admin tools').click();
  await press(owner, 'Settings', 'Delete group');
  await owner.getByRole('alertdialog').getByText('Delete group', { exact: true }).click();
  await see(owner, "Groups you've joined");
  expect([...groups(server.world).values()].map(({ name }) => name)).not.toContain('Night Swimmers');
});
