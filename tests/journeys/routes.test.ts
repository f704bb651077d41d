// @vitest-environment node
import { expect, test } from 'vitest';
import { PASSWORD, seedId } from '../../localserver/people';
import { startServer } from '../../localserver/server';
import type { RouteName } from '../../src/core/navigation/route';
import { routes } from '../../src/main/rooms';
import { launchBrowser } from '../../tools/browser';
import { buildWeb } from '../../tools/web';

/** Screens that nobody opens without these. */
const needed: Partial<Record<RouteName, object>> = {
  OtpScreen: { mobileno: '+971501234567' },
  ConfirmEmail: { email: 'new@plendi.example' },
  PostDetail: { postId: seedId(2, 1) },
};

test('every screen opens without a crash page', { timeout: 300_000 }, async () => {
  const server = await startServer({ web: buildWeb() });
  const browser = await launchBrowser();
  try {
    const page = await (await browser.newContext({ viewport: { width: 390, height: 844 } })).newPage();
    await page.addInitScript(() => localStorage.setItem('INTRO_SEEN', 'true'));
    await page.goto(server.url);
    await page.getByLabel('Email or mobile number').fill('layla@plendi.example');
    await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
    await page.getByText('Log in', { exact: true }).click();
    await page.getByLabel('Home feed').waitFor();

    expect(routes.length).toBe(173);
    const crashed: string[] = [];
    for (const { name } of routes) {
      await page.evaluate(([route, params]) => globalThis.plendiOpen!(route!, params), [name, needed[name]] as const);
      // Some send the user on at once.
      await page.waitForFunction((route) => location.pathname === `/${route}`, name, { timeout: 2000 }).catch(() => undefined);
      await page.waitForTimeout(50);
      const crashes = page.getByText('Something went wrong', { exact: true }).filter({ visible: true });
      if (await crashes.count()) {
        crashed.push(name);
        await page.getByText('Go back', { exact: true }).filter({ visible: true }).click();
      }
    }
    expect(crashed).toEqual([]);
  } finally {
    await browser.close();
    await server.close();
  }
});
