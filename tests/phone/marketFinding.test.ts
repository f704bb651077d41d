import { expect, test } from 'vitest';
import { storedSession } from '../../tools/signIn';
import { openApp, server } from './openApp';

test('homes are found nearby and by a search, which the back control returns to and then closes', async () => {
  const phone = await openApp({ stored: await storedSession(server.url) });
  await phone.see('Home feed');
  await phone.press('Market');
  await phone.press('See all: Property');
  await phone.press('Change');
  await phone.press('Apply');
  await expect
    .poll(() => server.world.callsTo('/apis/property/nearbyproperty/live'), { timeout: 20_000 })
    .toMatchObject([{ status: 200, query: { kilometer: '1' } }]);

  await phone.press('Search');
  await phone.type('search by Villa/Apartment/Residential/Commercial?', 'penthouse');
  await phone.press('Apartments for rent - Penthouse - Property for Rent - Abu Dhabi - Ads (1)');
  await phone.see('Penthouse with a terrace all around');
  await phone.press('Save');
  await phone.see('Saved');
  phone.ask('back');
  await phone.see('Recent Searches');
  phone.ask('back');
  await phone.see('Nearby Locations');
  await expect.poll(phone.texts).not.toContain('Recent Searches');
});

test('a closed section opens neither by its chip nor by its ads', async () => {
  const phone = await openApp({ stored: await storedSession(server.url), modules: ['home_Dodovu', 'home_Motors'] });
  await phone.see('Home feed');
  await phone.press('Market');
  for (const [control, section] of [
    ['Job', 'Job'],
    ['Quiet studio near the metro', 'Property'],
  ]) {
    await phone.press(control);
    await phone.see(`${section} is coming soon`);
    await phone.press('OK');
  }
  await phone.press('See all: Motors');
  await phone.see('Complete your ads and get live');
});
