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

async function open(): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(server.url);
  return page;
}

test('a newcomer logs in, is still signed in after a reload, and logs out', { timeout: 60_000 }, async () => {
  const page = await open();
  await page.getByText('Next').click();
  await page.getByText('Next').click();
  await page.getByText('Get Started').click();

  await page.getByLabel('Email or mobile number').fill('layla@plendi.example');
  await page.getByLabel('Password', { exact: true }).fill('wrong');
  await page.getByText('Log in', { exact: true }).click();
  await page.getByRole('alert').waitFor();
  expect(await page.getByLabel('Email or mobile number').inputValue()).toBe('layla@plendi.example');

  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('Home feed').waitFor();
  expect(new URL(page.url()).pathname).toBe('/HomeDodovu');

  await page.reload();
  await page.getByLabel('Your profile and settings').click();
  await page.getByText('Logout', { exact: true }).click();
  await page.getByLabel('Email or mobile number').waitFor();
  expect(await page.evaluate(() => Object.keys(localStorage).filter((key) => ['token', 'refreshToken', 'userdata'].includes(key)))).toEqual([]);
});
