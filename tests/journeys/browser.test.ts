import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { logIn, newDevice, pathOf } from './walk';

/** Presses the browser's Back or Forward, and gives the app its turn to answer. */
const go = (page: Page, steps: number) =>
  page.evaluate(
    (by) =>
      new Promise((answered) => {
        addEventListener('popstate', () => requestAnimationFrame(() => setTimeout(answered)), { once: true });
        history.go(by);
      }),
    steps,
  );

test("the browser's Back and Forward walk the stack, but never to the screens from before a log-out", async () => {
  const page = await newDevice();
  await logIn(page);
  await page.getByLabel(/^Notifications/).click();
  await page.getByLabel('Notification settings').waitFor();
  await go(page, -1);
  await expect.poll(() => pathOf(page)).toBe('/HomeDodovu');
  await go(page, 1);
  await page.getByLabel('Notification settings').waitFor();

  await page.getByLabel('Your profile and settings').last().click();
  await page.getByText('Logout', { exact: true }).click();
  await logIn(page, 'aarav@plendi.example');
  for (const steps of [-1, -1, 2]) {
    await go(page, steps);
    await expect.poll(() => pathOf(page)).toBe('/HomeDodovu');
    expect(await page.getByLabel('Notification settings').count()).toBe(0);
  }
});

test('a screen whose file is missing says why, and opens once it can be had', async () => {
  const page = await newDevice();
  await logIn(page);
  await page.getByLabel('Post options').first().waitFor();

  await page.route(/MyProfile.*\.js/, (route) => route.abort(), { times: 1 });
  await page.getByLabel('Your profile and settings').click();
  await page.getByText(/Your internet is fine/).waitFor();
  await page.getByText('Try again').click();
  await page.getByText('Logout', { exact: true }).waitFor();
  await page.getByLabel('Home feed').last().click();

  await page.context().setOffline(true);
  await page.getByText('Continue offline').click();
  await page.getByLabel(/^Notifications/).click();
  await page.getByText("You're offline").waitFor();
  await page.context().setOffline(false);
  await page.getByLabel('Notification settings').waitFor();
});
