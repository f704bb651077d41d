// @vitest-environment node
import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PASSWORD } from '../../localserver/people';
import { type LocalServer, startServer } from '../../localserver/server';
import { launchBrowser } from '../../tools/browser';
import { buildWeb } from '../../tools/web';

let server: LocalServer;
let browser: Browser;

beforeAll(async () => {
  server = await startServer({ web: buildWeb() });
  browser = await launchBrowser();
}, 120_000);

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

const layla = () => server.world.findByLogin('layla@plendi.example')!;

async function choose(page: Page, name: string) {
  await page.getByRole('button', { name: /Languages|भाषाएँ|اللغات|زبانیں/ }).click();
  await page.getByRole('dialog').getByRole('textbox').last().fill(name);
  await page.getByRole('radio', { name }).click();
}

/** Opens the user's page from the bar, and tells on which side of it the control stands. */
async function openProfile(page: Page) {
  const control = page.getByLabel(/Your profile and settings|ملفك الشخصي وإعداداتك/);
  const { x } = (await control.boundingBox())!;
  await control.click();
  return x < 100 ? 'left' : 'right';
}

test('a user changes the language of the whole app, and with it the side where lines begin', { timeout: 60_000 }, async () => {
  const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();
  page.setDefaultTimeout(10_000);
  let starts = 0;
  page.on('load', () => { starts += 1; });
  await page.addInitScript(() => localStorage.setItem('INTRO_SEEN', 'true'));
  await page.goto(server.url);
  await page.getByLabel('Email or mobile number').fill('layla@plendi.example');
  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('Home feed').waitFor();
  for (const name of ['NotificationPage', 'NotificationSettings', 'MyProfile']) await page.evaluate((route) => globalThis.plendiOpen?.(route), name);

  await choose(page, 'हिन्दी');
  await page.getByText('लॉग आउट', { exact: true }).waitFor();
  await expect.poll(() => layla().language).toBe('hi');
  // The screens below are still there.
  await page.goBack();
  await page.goBack();
  await page.getByText('सूचनाएँ', { exact: true }).waitFor();
  expect(starts).toBe(1);

  await page.evaluate(() => globalThis.plendiOpen?.('MyProfile'));
  await choose(page, 'العربية');
  expect(await openProfile(page)).toBe('left');
  await page.getByText('تسجيل الخروج', { exact: true }).waitFor();
  expect([starts, layla().language]).toEqual([2, 'ar']);
  expect(await page.evaluate(() => [...(globalThis.plendiUntranslated ?? [])])).toEqual([]);

  await choose(page, 'اردو');
  await page.getByText('زبانیں').waitFor();
  expect(starts).toBe(2);

  await choose(page, 'English');
  expect(await openProfile(page)).toBe('right');
  await page.getByText('Logout', { exact: true }).waitFor();
  expect(starts).toBe(3);
});
