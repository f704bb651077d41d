import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { seedId } from '../../localserver/core/people';
import { logIn, newDevice, pathOf, server } from './walk';

const layla = 'layla@plendi.example';
const aarav = 'aarav@plendi.example';

const tell = (what: string, body: object) =>
  fetch(`${server.url}/test/${what}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  });

const connectionsOf = (login: string) =>
  [...server.world.connections].filter(({ session }) => session.userId === server.world.findByLogin(login)?._id);

const banner = (page: Page, text: string) => page.getByRole('status').filter({ hasText: text });
const count = (page: Page, label: string) => page.getByRole('button', { name: label, exact: true }).waitFor();

async function goHome(page: Page) {
  await page.goBack();
  await expect.poll(() => pathOf(page)).toBe('/HomeDodovu');
}

test('what one user does reaches the other at once and opens where it belongs', { timeout: 60_000 }, async () => {
  const [hers, his] = [await newDevice(), await newDevice()];
  await logIn(hers, layla);
  await logIn(his, aarav);
  await expect
    .poll(() => [layla, aarav].flatMap((login) => connectionsOf(login).map(({ inBackground }) => inBackground)))
    .toEqual([false, false]);

  await tell('message', { from: layla, to: aarav, text: 'Karak at nine?' });
  await count(his, 'Messages, 1');
  await banner(his, 'Karak at nine?').click();
  await expect.poll(() => pathOf(his)).toBe('/ChatDetails');
  await goHome(his);

  await tell('notify', { to: aarav, actor: layla, type: 'follow' });
  await count(his, 'Notifications, 1');
  await banner(his, 'started following you.').click();
  await expect.poll(() => pathOf(his)).toBe('/UserProfile');
  await goHome(his);

  await tell('notify', { to: aarav, actor: layla, type: 'comment', preview: 'What a view!', postId: seedId(2, 1) });
  await banner(his, 'commented on your post.').waitFor();
  // The other one was read when it was opened.
  await count(his, 'Notifications, 1');
  await his.getByRole('button', { name: 'Notifications, 1' }).click();
  await his.getByText('started following you.').last().waitFor();
  await his.getByText(/commented: .*What a view!/).click();
  await expect.poll(() => pathOf(his)).toBe('/PostDetail');

  // Nobody else heard of it.
  expect(await hers.getByRole('status').count()).toBe(0);

  const [before] = connectionsOf(aarav);
  await his.emulateMedia({ colorScheme: 'dark' });
  await expect.poll(() => connectionsOf(aarav).includes(before)).toBe(false);
  await expect.poll(() => connectionsOf(aarav).length).toBe(1);
  expect(pathOf(his)).toBe('/PostDetail');

  // Pressed while the app is closed.
  const device = await his.evaluate(() => localStorage.getItem('device-id'));
  await tell('push', { device, how: 'launch', data: { type: 'login_alert', notificationId: 'n' } });
  await his.reload();
  await expect.poll(() => pathOf(his)).toBe('/LoginActivity');

  await his.getByRole('button', { name: 'Back', exact: true }).click();
  await his.getByLabel('Your profile and settings').click();
  await his.getByText('Logout', { exact: true }).click();
  await his.getByLabel('Email or mobile number').waitFor();
  await expect.poll(() => [connectionsOf(layla).length, connectionsOf(aarav).length]).toEqual([1, 0]);
});

test('a network that is gone is told only when it stays away', { timeout: 60_000 }, async () => {
  const page = await newDevice();
  const told = page.getByText(/^(You're offline|Back online)$/);
  const goOnline = (there: boolean) => page.context().setOffline(!there);

  await goOnline(false);
  await page.waitForTimeout(1000);
  await goOnline(true);
  await page.waitForTimeout(1000);
  expect(await told.count()).toBe(0);

  await goOnline(false);
  await page.waitForTimeout(3000);
  expect(await told.allTextContents()).toEqual(["You're offline"]);
  await goOnline(true);
  await page.getByText('Back online').waitFor();
  expect(await told.allTextContents()).toEqual(['Back online']);
});
