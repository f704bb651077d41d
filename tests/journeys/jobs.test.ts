import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { portal } from '../../localserver/jobs/routes';
import { button, logIn, newDevice, server, shown } from './walk';

async function openPortal(login: string) {
  const page = await newDevice();
  await logIn(page, login);
  await shown(page, 'Market').click();
  await shown(page, 'Job').first().click();
  await shown(page, 'Job Portal').waitFor();
  return page;
}

async function pick(page: Page, field: string, entry: string) {
  await button(page, new RegExp(`^${field}(:|$)`)).click();
  await page.getByRole('radio').getByText(entry, { exact: true }).click();
}

test('a job is posted without its company, found by somebody else, and applied for once', async () => {
  const { world } = server;
  const his = await openPortal('aarav@plendi.example');
  await shown(his, 'Post Job').click();
  await shown(his, 'Company').click();
  await pick(his, 'Category', 'Hospitality');
  await his.getByLabel('Company Name').fill('Secret Curry House');
  await pick(his, 'Hide Company', 'Yes');
  await his.getByLabel('Job Title').fill('Spice Taster');
  await pick(his, 'Employment Type', 'Part Time');
  await shown(his, 'Continue').click();
  await shown(his, 'Hospitality (6)').waitFor();

  const hers = await openPortal('mei@plendi.example');
  await shown(hers, 'Search skills, company or title').click();
  await hers.getByLabel('What are you looking for?').fill('spice');
  await shown(hers, 'hospitality').click();
  await shown(hers, 'No more jobs available').waitFor();
  await shown(hers, 'Spice Taster').click();
  await shown(hers, 'Just now').waitFor();
  const release = world.hold('/apis/job/apply');
  await button(hers, 'Apply Now').dblclick();
  release();
  await shown(hers, 'Applied successfully!').waitFor();
  expect([world.callsTo('/apis/job/apply').length, portal(world).applications.length]).toEqual([1, 1]);
  expect(await hers.content()).not.toContain('Secret Curry House');
}, 120_000);
