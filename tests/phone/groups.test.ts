import { expect, test } from 'vitest';
import { groups } from '../../localserver/groups/model';
import { openApp, server } from './openApp';

test('somebody makes a group with a cover, posts a photo in it and plans an event', async () => {
  const phone = await openApp();
  await phone.open('Groups');
  await phone.press('Create group');
  await phone.press('Add a cover photo');
  await phone.see('Change');
  await phone.type('Name your group', 'Night Swimmers');
  await phone.press('Create');
  await phone.see('No posts yet');

  await phone.press('Write something...');
  await phone.see('Create post');
  await phone.type('Write something...', 'The water is warm');
  await phone.press('Photo');
  await phone.see('Remove photo');
  phone.ask('back');
  await phone.press('Keep editing');
  await phone.press('Post');
  await phone.see('Post options');

  await phone.press('Events');
  await phone.press('Create event');
  await phone.type('Title', 'Full moon swim');
  await phone.press('Choose end');
  await phone.see('Clear end');
  await phone.press('Save event');
  await phone.press('Going');
  await phone.see('Going: 1 · Interested: 0');
  expect([...groups(server.world).values()].at(-1)!.coverImage).toMatch(/^uploads\/sent\//);
});
