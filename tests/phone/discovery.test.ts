import { expect, test } from 'vitest';
import { groups } from '../../localserver/groups/model';
import { seededGroup } from '../../localserver/groups/seed';
import { openApp, server } from './openApp';

test('somebody searches with the keyboard up, follows a hashtag, and opens a long video', async () => {
  const phone = await openApp();
  await phone.open('SearchReels');
  await phone.type('Search Plendi', 'stargaz');
  await phone.press('Search for "stargaz"');
  await phone.see('Desert Stargazers');
  await phone.press('\u200e#stargazing');
  await phone.settle();
  await phone.press('Follow');
  await expect.poll(() => server.world.callsTo('/apis/discovery/hashtags/stargazing/follow')).toHaveLength(1);

  await phone.open('VideoDashboard');
  await phone.type('Search by title', 'fujairah');
  await phone.press('Diving in Fujairah');
  await phone.see('Related Videos');
});

test('an admin lets somebody in, and adds a rule with the keyboard up', async () => {
  const groupId = seededGroup('Sunrise Runners');
  const group = groups(server.world).get(groupId)!;
  const members = group.members.size;
  const phone = await openApp();
  await phone.open('GroupAdmin', { groupId });
  await phone.press('Approve');
  await phone.press('Settings');
  await phone.type('Rule, e.g. Be kind and courteous', 'Bring water');
  await phone.press('Add rule');
  await expect.poll(() => [group.members.size, group.rules.at(-1)!.title]).toEqual([members + 1, 'Bring water']);
});
