import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { endCall, ring } from '../../localserver/messenger/calls';
import { logIn, newDevice, server, shown, tap } from './walk';

const patiently = { timeout: 30_000 };
let page: Page;

beforeEach(async () => {
  page = await newDevice();
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 25.08, longitude: 55.14 });
  await logIn(page);
}, 60_000);

const open = (name: string, params?: object) =>
  page.evaluate((route) => globalThis.plendiOpen!(route.name, route.params), { name, params });

test('a post that is deleted late closes no other one that is being written', { timeout: 60_000 }, async () => {
  const { world } = server;
  const mine = posts(world).all.find(({ author, kind }) => author === world.people[0]._id && kind === 'Post')!;
  await open('PostDetail', { postId: mine._id });
  await tap(page, 'Post options');
  const release = world.hold(`/apis/posting/posts/${mine._id}`, { method: 'DELETE' });
  await shown(page, 'Delete post').click();
  await page.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
  await expect.poll(() => world.callsTo(`/apis/posting/posts/${mine._id}`).length, patiently).toBeGreaterThan(0);
  await open('CreatePost');
  const text = page.getByPlaceholder("What's on your mind?").last();
  await text.fill('Half a sentence');
  release();
  await expect.poll(() => posts(world).all.includes(mine), patiently).toBe(false);
  expect(await text.inputValue()).toBe('Half a sentence');
  await page.goBack();
  await page.getByLabel('Home feed').waitFor();
});

/** Does the last step of something, whose answer is held back until a call rings. */
const steps: [string, string, () => Promise<unknown>, string][] = [
  [
    'a group that is made',
    '/apis/groups/create',
    async () => {
      await open('CreateDodovuGroup');
      await page.getByLabel('Name your group').fill('Night Swimmers');
      await shown(page, 'Create').last().click();
    },
    'Night Swimmers',
  ],
  [
    'an order',
    '/api/order/add',
    async () => {
      await open('ShoppingDashboard');
      await tap(page.getByRole('dialog', { name: 'Exclusive Deals' }), 'Close');
      await page
        .getByRole('button', { name: /Pocket Bluetooth Speaker/ })
        .first()
        .click();
      for (const title of ['Add to Cart', 'Checkout', 'Pay']) await tap(page, title);
      await shown(page, 'Cash on Delivery').click();
      await tap(page, 'Pay Now');
    },
    'Order Details',
  ],
];

test.each(steps)('%s while a call rings waits beneath it', { timeout: 90_000 }, async (_, path, finish, next) => {
  const { world } = server;
  const [layla, omar] = world.people;
  const release = world.hold(path);
  await finish();
  await expect.poll(() => world.callsTo(path).length, patiently).toBe(1);
  const call = ring(world, omar, layla, 'audio');
  await shown(page, 'Incoming call').waitFor();
  release();
  await page.waitForTimeout(1500);
  expect([call.status, await shown(page, 'Incoming call').count()]).toEqual(['ringing', 1]);
  endCall(world, call, 'missed');
  await shown(page, next).first().waitFor();
});
