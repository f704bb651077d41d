// @vitest-environment node
import { expect, test } from 'vitest';
import { PASSWORD } from '../../localserver/people';
import { startServer } from '../../localserver/server';
import { routes } from '../../src/main/rooms';
import { launchBrowser } from '../../tools/browser';
import { buildWeb } from '../../tools/web';

test('every screen opens without a crash page, though most get no parameters', { timeout: 300_000 }, async () => {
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
      await page.evaluate((route) => globalThis.plendiOpen!(route), name);
      await page.waitForFunction((route) => location.pathname === `/${route}` || document.body.innerText.includes('Something went wrong'), name, { timeout: 10_000 })
        .catch(() => undefined);
      await page.waitForTimeout(60);
      if (await page.getByText('Something went wrong', { exact: true }).isVisible()) crashed.push(name);
    }
    expect(crashed).toEqual([]);
  } finally {
    await browser.close();
    await server.close();
  }
});
