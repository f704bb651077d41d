import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { button, logIn, newDevice, shown } from './walk';

async function press(page: Page, ...texts: string[]) {
  for (const text of texts) await shown(page, text).first().click();
}

test('a private account is asked, opens up, and keeps its followers to itself', { timeout: 120_000 }, async () => {
  const [hers, his] = [await newDevice(), await newDevice()];
  await Promise.all([logIn(hers, 'layla@plendi.example'), logIn(his, 'tarek@plendi.example')]);

  await press(hers, 'Profile', 'Account privacy');
  await Promise.all([
    hers.waitForResponse(
      (answer) => answer.request().method() === 'POST' && answer.url().endsWith('/privacy/settings'),
    ),
    press(hers, 'Private account'),
  ]);

  // He finds her among the followers of the café that everybody follows.
  await press(his, 'Profile', 'Following', 'Karak Corner', 'Followers', 'Layla Haddad');
  await shown(his, 'This profile is private').waitFor();
  await press(his, 'Send follow request');
  await shown(his, 'Request sent').waitFor();
  const followers = async () => parseInt(await button(his, /^\d+ ?Followers$/).innerText());
  await expect.poll(followers).toBeGreaterThan(0);
  const before = await followers();

  await hers.goBack();
  await press(hers, 'Account privacy');
  await button(hers, /Follow requests ?4/).click();
  await shown(hers, 'Tarek Saab').locator('xpath=ancestor::div[.//button][1]').getByLabel('Confirm').click();
  await shown(hers, 'Request accepted').waitFor();

  await button(his, 'Back').click();
  await press(his, 'Layla Haddad');
  await shown(his, /One week, seven/).waitFor();
  await button(his, 'Following').waitFor();
  await expect.poll(followers).toBe(before + 1);

  await button(hers, 'Back').click();
  await press(hers, 'Your followers list');
  await Promise.all([
    hers.waitForResponse(
      (answer) => answer.request().method() === 'POST' && answer.url().endsWith('/privacy/settings'),
    ),
    press(hers, 'No one'),
  ]);
  await press(his, 'Followers');
  await shown(his, 'This list is private').waitFor();
});
