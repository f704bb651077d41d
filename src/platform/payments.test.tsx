import { screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { closeCardSheet, enterCard } from '#tests/cardSheet';
import { server } from '#tests/server';
import { createIntent, DECLINED_CARD, findIntent, findSavedCard } from '../../localserver/core/payments';
import { deviceOf } from '../../localserver/core/testClient';
import { device } from './device';
import { paymentsWith } from './payments';

// The sheet appears when the server has answered, not where the test waits.
beforeEach(() => void vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', false));

const { world } = server;
const payments = paymentsWith('key');
const sheetFor = ({ clientSecret }: { clientSecret: string }) => ({ merchant: 'Plendi Ads', clientSecret });

test('an intent is paid only by a good card, and only once', async () => {
  const intent = createIntent(world, 'layla', { amountMinor: 125_000, currency: 'AED' });

  const closed = payments.pay(sheetFor(intent));
  await enterCard('4242424242424241');
  await screen.findByText('Check the card number.');
  await closeCardSheet();
  expect([await closed, intent.status]).toEqual(['closed', 'open']);

  await Promise.all([
    expect(payments.pay(sheetFor(intent))).rejects.toThrow('Your card was declined.'),
    enterCard(DECLINED_CARD),
  ]);
  expect(intent.status).toBe('declined');

  const paid = payments.pay(sheetFor(intent));
  await screen.findByText('AED 1,250.00');
  await enterCard();
  expect([await paid, findIntent(world, 'layla', intent.id)?.status]).toEqual(['paid', 'succeeded']);
  expect(findIntent(world, 'omar', intent.id)).toBeUndefined();
  await expect(payments.pay(sheetFor(intent))).rejects.toThrow('already complete');
  const wallet = { ...sheetFor(intent), testEnv: true, country: 'US', currency: 'AED' };
  expect(await payments.googlePay(wallet)).toEqual({ status: 'Succeeded' });
});

test('a saved card is its owner’s, and a device can be told to keep its digits or to have no sheet', async () => {
  const save = async () =>
    (await Promise.all([payments.saveCard(sheetFor(createIntent(world, 'layla'))), enterCard('٥٥٥٥٥٥٥٥٥٥٥٥٤٤٤٤')]))[0];
  const card = (await save()) as { paymentMethodId: string };
  expect(card).toMatchObject({ brand: 'MasterCard', last4: '4444' });
  expect(['layla', 'omar'].map((user) => findSavedCard(world, user, card.paymentMethodId))).toEqual([card, undefined]);

  const control = deviceOf(server, await device.id());
  await control.post('/test/card-sheet', { tellsCard: false });
  expect(await save()).toEqual({ paymentMethodId: expect.any(String) });
  expect(await payments.hasSheet()).toBe(true);
  await control.post('/test/card-sheet', { offered: false });
  expect(await payments.hasSheet()).toBe(false);
});
