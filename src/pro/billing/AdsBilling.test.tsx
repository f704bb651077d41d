import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { freshPhone, openApp, press, type } from '#tests/app';
import { closeCardSheet, enterCard } from '#tests/cardSheet';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { DECLINED_CARD } from '../../../localserver/core/payments';

const { world } = server;

beforeEach(freshPhone);

test('the balance is the server’s, whatever becomes of a payment', async () => {
  await signIn('aarav@plendi.example');
  await openApp('AdsBilling');
  await press('Add a card');
  await enterCard('5555555555554444');
  await answerAlert('Card saved');
  await see('MasterCard ···· 4444');

  await type('Other amount in AED', '4.99');
  await pressWhenFree('Add');
  await answerAlert('Choose an amount');
  await pressWhenFree('AED 25.00');
  await closeCardSheet();
  await pressWhenFree('AED 50.00');
  await enterCard(DECLINED_CARD);
  expect(await answerAlert('Payment not completed')).toContain('Your card was declined.');
  await see('AED 0.00');
  expect(world.callsTo('/apis/ads/v2/billing/confirm')).toEqual([]);

  world.answerNext('/apis/ads/v2/billing/confirm', { status: 500 });
  await type('Other amount in AED', '١٢٫٥');
  await pressWhenFree('Add');
  await enterCard();
  await answerAlert('Payment received');
  await see('AED 12.50');
  await see('+AED 12.50');

  // With the connection gone after the card was charged, the old balance isn't shown as if it were true.
  await pressWhenFree('AED 25.00');
  world.answerNext('/apis/ads/v2/billing/confirm', { status: 0 });
  world.answerNext('/apis/ads/v2/billing', { status: 0, times: 2 });
  await enterCard();
  await answerAlert('Payment received');
  await press('Try again');
  await see('AED 37.50');

  await pressWhenFree('AED 25.00');
  world.answerNext('/apis/ads/v2/billing/confirm', { status: 429, body: { message: 'Too many requests' } });
  await enterCard();
  await answerAlert('Payment received');
  await see('AED 62.50');

  await pressWhenFree('AED 25.00');
  world.answerNext('/apis/ads/v2/billing/confirm', { status: 409, body: { message: 'This payment was returned' } });
  await enterCard();
  expect(await answerAlert('Payment not completed')).toContain('This payment was returned');
});

test('billing that never loaded shows no amount, not even one that another screen knows', async () => {
  await signIn();
  await openApp('AdsManager');
  await press('Billing');
  await see('AED 75.00');
  world.answerNext('/apis/ads/v2/billing*', { status: 0, times: 2 });
  await press('Manage billing');
  await press('Try again');
  await see('Visa ···· 4242');

  act(() => navigationRef.goBack());
  await expect.poll(() => screen.queryByText('Visa ···· 4242')).toBeNull();
  world.answerNext('/apis/ads/v2/billing/transactions', { status: 500 });
  await press('Manage billing');
  await see('Visa ···· 4242');
  await see("Couldn't load this");
  expect(screen.queryByText('No transactions yet')).toBeNull();
});

test('whoever has just paid is not shown the old balance on the way back', async () => {
  await signIn();
  await openApp('AdsManager');
  await press('Billing');
  await see('AED 75.00');
  await press('Manage billing');
  await pressWhenFree('AED 25.00');
  await enterCard();
  await answerAlert('Funds added');
  world.answerNext('/apis/ads/v2/billing', { status: 0 });
  act(() => navigationRef.goBack());
  await press('Try again');
  await see('AED 100.00');
});
