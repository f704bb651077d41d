import { expect, test } from 'vitest';
import { openApp, server } from './openApp';

test('from the hub to the wall, a new photo, and friends from the address book', async () => {
  const phone = await openApp();
  await phone.open('MyProfile');
  for (const name of ['My Wall', 'Media', 'Edit profile', 'Change photo']) await phone.press(name);
  await phone.see('Image Updated');
  expect(server.world.people[0].image).toMatch(/^uploads\/sent/);

  await phone.open('AccountPrivacy');
  await phone.press('Find friends from contacts');
  await phone.press('Find friends from your contacts');
  await phone.see('1 person from your contacts is on Plendi');
});
