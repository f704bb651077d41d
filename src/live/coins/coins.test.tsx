import { act, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { usePopups } from '#/core/tell';
import { device } from '#/platform/device';
import { billing } from '#/platform/billing';
import { currentScreen, openScreen, press } from '#tests/app';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { sell, store } from '../../../localserver/live/store';
import { buyCoins, redeemPurchase, setCoinsCreditedHandler, startBilling, stopBilling } from './purchases';

const { world } = server;
const [layla] = world.people;
const VERIFY = '/apis/monetisation/iap/verify';

beforeEach(async () => {
  await signIn();
  layla.coins = 0;
});
afterEach(async () => {
  await stopBilling();
  store(world).outcomes.clear();
  usePopups.setState({ alerts: [] });
});

async function redeemOnce() {
  const [left] = await billing.unfinished();
  await redeemPurchase(left);
}

test.each([
  ...[0, 202, 403, 404, 408, 429, 500, 503].map((status) => [status, 100]),
  ...[400, 409, 410, 422].map((status) => [status, 0]),
])('a purchase whose verification gets %i brings %i coins when the wallet is next opened', async (status, coins) => {
  const purchase = sell(world, await device.id(), 'coins_100');
  world.answerNext(VERIFY, { status });
  await redeemOnce();
  expect(!!purchase.finished).toBe(!coins);
  await startBilling();
  await expect.poll(() => [layla.coins, purchase.finished]).toEqual([coins, true]);
});

test.each([
  ...[200, 403, 404].map((status) => ({ status, page: '<html><body>We’ll be back soon</body></html>' })),
  ...[200, 400].map((status) => ({ status, body: {} })),
  { status: 200, body: { success: false, message: 'The store does not answer' } },
])('%j finishes no purchase', async (answer) => {
  const purchase = sell(world, await device.id(), 'coins_100');
  world.answerNext(VERIFY, answer);
  await redeemOnce();
  expect(purchase.finished).toBeFalsy();
  await startBilling();
  await expect.poll(() => [layla.coins, purchase.finished]).toEqual([100, true]);
});

test('a purchase that the store reports several times is verified and announced once', async () => {
  const credits: unknown[] = [];
  setCoinsCreditedHandler((credit) => credits.push(credit));
  const sold = sell(world, await device.id(), 'coins_550');
  const [purchase] = await billing.unfinished();
  await Promise.all([redeemPurchase(purchase), startBilling()]);
  await redeemPurchase(purchase);
  expect(credits).toEqual([{ coinsAdded: 550, coins: 550 }]);

  // Nor does it stand in the way of the next one.
  sold.finished = false;
  await buyCoins('coins_550');
  await expect.poll(() => credits[1]).toEqual({ coinsAdded: 550, coins: 1100 });
  sold.finished = true;
});

test('the wallet says nothing of a cancelled purchase, why one is refused, what a paid one brought and what is left', async () => {
  const BUY = 'Buy 550 coins · AED 18.99';
  await openScreen('GetCoins');
  await see('Balance: 0');
  act(() => navigationRef.navigate('NotificationPage'));
  await expect.poll(currentScreen).toBe('NotificationPage');
  layla.coins = 50;
  act(() => navigationRef.goBack());
  await see('Balance: 50');

  await press('Coins 550');
  store(world).outcomes.set('', 'cancelled');
  await press(BUY);
  await waitFor(() => expect(screen.queryByText(BUY)).toBeNull(), { interval: 1 });
  await see(BUY);
  expect(usePopups.getState().alerts).toEqual([]);
  store(world).outcomes.set('', 'refused');
  await pressWhenFree(BUY);
  expect(await answerAlert('Could not start that purchase')).toContain('The store declined this payment.');
  store(world).outcomes.clear();
  await pressWhenFree(BUY);
  expect(await answerAlert('Coins added')).toContain('550 coins are in your wallet. You now have 600.');
  await see('Balance: 600');
});

test('who has paid and not yet got the coins gets those with the next "Buy", and pays once', async () => {
  const BUY = 'Buy 100 coins · AED 3.99';
  const { purchases } = store(world);
  const before = purchases.length;
  await openScreen('GetCoins');
  await press('Coins 100');
  world.answerNext(VERIFY, { status: 503, times: 2 });
  await press(BUY);
  await pressWhenFree(BUY);
  expect(await answerAlert('Could not start that purchase')).toContain('You have already paid for these coins.');
  world.answerNext('/apis/live/list-Depost', { status: 0 });
  await pressWhenFree(BUY);
  expect(await answerAlert('Coins added')).toContain('You now have 100.');
  await see('Balance: 100');
  expect(purchases).toHaveLength(before + 1);
});

test('whoever presses "Buy" again while the purchase is verified pays once, also when it ends just then', async () => {
  const { purchases } = store(world);
  const before = purchases.length;
  const release = world.hold(VERIFY);
  await buyCoins('coins_100');
  const open = vi.spyOn(billing, 'open').mockImplementation(async () => {
    await expect.poll(() => purchases.at(-1)!.finished).toBe(true);
    return true;
  });
  onTestFinished(() => open.mockRestore());
  const again = buyCoins('coins_100');
  release();
  await again;
  expect(purchases).toHaveLength(before + 1);
});

test('a purchase that the server takes long to verify holds up no packages', async () => {
  sell(world, await device.id(), 'coins_100');
  const release = world.hold(VERIFY);
  await openScreen('GetCoins');
  await see('Coins 550');
  release();
  await answerAlert('Coins added');
});

const PRODUCTS = '/apis/monetisation/iap/products';
const onlyApple = { products: [{ _id: 'a', coins: 5, appleProductId: 'coins_100' }], billing: { apple: true } };

test.each([
  ['The store is not available on this device.', () => store(world).outcomes.set('', 'unavailable')],
  ['Could not load coin packages.', () => world.answerNext(PRODUCTS, { status: 404 })],
  ['No coin packages are on sale right now.', () => world.answerNext(PRODUCTS, { status: 200, body: onlyApple })],
  ['Coin purchases are not switched on yet.', () => world.answerNext(PRODUCTS, { status: 200, body: {} })],
])('without packages: %s Then the next try brings them', async (note, arrange) => {
  arrange();
  await openScreen('GetCoins');
  await see(note);
  store(world).outcomes.clear();
  await press('Try again');
  await see('Coins 550');
});
