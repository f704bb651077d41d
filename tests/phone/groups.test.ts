import { expect, test } from 'vitest';
import { postsOf } from '../../localserver/groups/discussion';
import { groups } from '../../localserver/groups/model';
import { seededGroup } from '../../localserver/groups/seed';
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

test('an iPhone shows a group’s admin a post of thousands of lines', async () => {
  const group = groups(server.world).get(seededGroup('Sunrise Runners'))!;
  const [post] = postsOf(server.world, group);
  post.group.pending = true;
  post.caption = Array(5000).fill('Run').join('\n');
  const phone = await openApp({ ios: true });
  await phone.open('GroupAdmin', { groupId: group._id });
  await phone.press('Posts');
  await phone.see(post.caption);
  await phone.settle();
});
