import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn, newDevice, server } from './walk';

/** A text as the app shows it in that language. */
const inLanguage = (code: string, text: string) =>
  JSON.parse(readFileSync(`src/i18n/dictionaries/${code}.json`, 'utf8'))[text] as string;

const layla = () => server.world.findByLogin('layla@plendi.example')!;

const languages = new RegExp(`Languages|زبانیں|${inLanguage('hi', 'Languages')}|${inLanguage('ar', 'Languages')}`);

async function choose(page: Page, name: string) {
  await page.getByRole('button', { name: languages }).first().click();
  await page.getByRole('dialog').getByRole('textbox').last().fill(name);
  await page.getByRole('radio', { name }).click();
}

/** Opens the user's page from the bar, and tells on which side of it the control stands. */
async function openProfile(page: Page) {
  const control = page.getByLabel(
    new RegExp(`Your profile and settings|${inLanguage('ar', 'Your profile and settings')}`),
  );
  const { x } = (await control.boundingBox())!;
  await control.click();
  return x < 100 ? 'left' : 'right';
}

test(
  'a user changes the language of the whole app, and with it the side where lines begin',
  { timeout: 120_000 },
  async () => {
    const page = await newDevice();
    let starts = 1;
    page.on('load', () => {
      starts += 1;
    });
    await logIn(page);
    for (const name of ['NotificationPage', 'NotificationSettings', 'MyProfile'])
      await page.evaluate((route) => globalThis.plendiOpen?.(route), name);

    await choose(page, 'हिन्दी');
    await page.getByText(inLanguage('hi', 'Logout'), { exact: true }).waitFor();
    await expect.poll(() => layla().language).toBe('hi');
    // The screens below are still there.
    await page.goBack();
    await page.goBack();
    await page.getByText(inLanguage('hi', 'Notifications'), { exact: true }).waitFor();
    expect(starts).toBe(1);

    await page.evaluate(() => globalThis.plendiOpen?.('MyProfile'));
    await choose(page, 'العربية');
    expect(await openProfile(page)).toBe('left');
    await page.getByText(inLanguage('ar', 'Logout'), { exact: true }).waitFor();
    expect([starts, layla().language]).toEqual([2, 'ar']);

    expect(await page.evaluate(() => [...(globalThis.plendiUntranslated ?? [])])).toEqual([]);
    await page.reload();
    await openProfile(page);

    await choose(page, 'اردو');
    await page.getByText('زبانیں').waitFor();
    expect(starts).toBe(3);

    await choose(page, 'English');
    expect(await openProfile(page)).toBe('right');
    await page.getByText('Logout', { exact: true }).waitFor();
    expect(starts).toBe(4);
  },
);
