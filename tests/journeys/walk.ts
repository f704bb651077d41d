import type { Browser, Locator, Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { PASSWORD } from '../../localserver/core/people';
import { type LocalServer, startServer } from '../../localserver/server';
import { DOUBLE_TAP } from '../../src/ui/doubleTap';
import { launchBrowser } from '../../tools/browser';
import { buildWeb } from '../../tools/web';

/** The built app, on a server of this journey's own. */
export let server: LocalServer;
export let browser: Browser;

beforeAll(async () => {
  server = await startServer({ web: buildWeb() });
  browser = await launchBrowser();
}, 180_000);

afterAll(async () => {
  await browser?.close();
  await server?.close();
});

/** A device on which nobody is signed in; it has seen the intro unless it is new. */
export async function newDevice({ from = browser, isNew = false } = {}): Promise<Page> {
  const context = await from.newContext({ viewport: { width: 390, height: 844 } });
  if (!isNew) await context.addInitScript(() => localStorage.setItem('INTRO_SEEN', 'true'));
  const page = await context.newPage();
  page.setDefaultTimeout(20_000);
  await page.goto(server.url);
  return page;
}

export async function logIn(page: Page, login = 'layla@plendi.example') {
  await page.getByLabel('Email or mobile number').fill(login);
  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('Home feed').waitFor();
}

export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

export const button = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true });

export const tap = (within: Page | Locator, name: string | RegExp) => button(within, name).click();

/** Presses a button that has just appeared: at once, that would be meant for what lay there before. */
export async function tapNew(page: Page, name: string) {
  await button(page, name).waitFor();
  await page.waitForTimeout(DOUBLE_TAP + 50);
  await tap(page, name);
}

export const pathOf = (page: Page) => new URL(page.url()).pathname;
