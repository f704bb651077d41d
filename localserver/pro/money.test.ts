// @vitest-environment node
import { afterAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { startServer } from '../server';
import { accounts, billingOf, spend } from './billing';
import { campaignsOf } from './campaigns';

const server = await startServer();
afterAll(server.close);
const { world } = server;

async function as(name: string) {
  const device = deviceOf(server, name);
  await device.login(`${name}@plendi.example`);
  return device;
}

test('only a paid top-up is credited, once, and to whoever began it', async () => {
  const [aarav, mei] = [await as('aarav'), await as('mei')];
  const { paymentIntentId } = (await aarav.post('/apis/ads/v2/billing/payment-intent', { amountMinor: 2500 })).data;
  const confirm = (device = aarav) => device.post('/apis/ads/v2/billing/confirm', { paymentIntentId });
  expect((await confirm()).status).toBe(409);
  await aarav.post(`/test/intents/${paymentIntentId}`, { outcome: 'declined' });
  expect((await confirm()).status).toBe(409);
  await aarav.post(`/test/intents/${paymentIntentId}`, { outcome: 'paid' });
  expect((await confirm(mei)).status).toBe(404);
  expect([(await confirm()).data, (await confirm()).data]).toEqual([{ balanceMinor: 2500 }, { balanceMinor: 2500 }]);
  expect((await mei.post('/apis/ads/v2/billing/payment-method', { paymentMethodId: 'pm_made_up' })).status).toBe(404);
});

test('a prepaid balance is the sum of its transactions, and campaigns stop when it is spent', () => {
  const [{ _id: layla }] = world.people;
  spend(world, layla, billingOf(world, layla).balanceMinor);
  expect(campaignsOf(world).find(({ owner }) => owner === layla)!.status).toBe('BILLING_HOLD');
  for (const { postpaid, balanceMinor, transactions } of accounts(world).billing.values())
    if (!postpaid) expect(transactions.reduce((sum, { amountMinor }) => sum + amountMinor, 0)).toBe(balanceMinor);
});

test('one key makes one payout, within what an approved partner has', async () => {
  const [luca, kwame] = [await as('luca'), await as('kwame')];
  const ask = (amountMinor: number, requestKey: string, device = luca) =>
    device.post('/apis/creator-partners/payouts', { amountMinor, requestKey });
  const { payout } = (await ask(80_000, 'a')).data;
  expect((await ask(80_000, 'a')).data.payout._id).toBe(payout._id);
  const refused = [await ask(10_000, 'a'), await ask(10_000, 'b'), await ask(3000, 'c'), await ask(10_000, 'd', kwame)];
  expect(refused.map(({ status }) => status)).toEqual([409, 400, 400, 403]);
  expect((await kwame.post(`/apis/creator-partners/payouts/${payout._id}/cancel`)).status).toBe(404);
  expect((await luca.get('/apis/creator-partners/me')).data.partner).toMatchObject({
    availableMinor: 3375,
    heldMinor: 105_000,
  });
});
