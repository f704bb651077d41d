import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openApp, press } from '#tests/app';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { provider } from '../../../../localserver/core/payments';
import { adStore } from '../../../../localserver/market/ads';

const { world } = server;
const userid = world.people[0]._id;
const ad = adStore(world).find((one) => one.userid === userid)!;
const params = { id: ad._id, type: 'payment', userid };
const assignment = `/apis/property/update-payment-package/${ad._id}/package`;

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('past a failed list, a failed assignment and a declined card, one payment is made of what the button says', async () => {
  world.answerNext('/apis/package/list', { status: 500 });
  await openApp('CreateAds');
  navigationRef.navigate('PaymentScreenProperty', params);
  await press('Try again');
  await press('Payment 0.00');
  await answerAlert('Please select a package');
  await press('Premium');

  world.answerNext(assignment, { status: 200, body: { success: false } });
  const button = await see('Payment 125.48');
  fireEvent.click(button);
  fireEvent.click(button);
  await expect.poll(() => world.callsTo(assignment).length).toBe(1);
  await pressWhenFree('Payment 125.48');
  await press('Google Pay');
  expect(world.callsTo(assignment)).toHaveLength(2);

  await press('Pay with Google Pay');
  await press('Test card that is declined');
  await press('Pay');
  await screen.findAllByText('Your card was declined.');
  expect(ad.packageid).toBeUndefined();

  await pressWhenFree('Pay with Google Pay');
  await press('Pay');
  await see('Post Added Successfully');
  const paid = provider(world).intents.filter(({ userId, status }) => userId === userid && status === 'succeeded');
  expect(paid).toMatchObject([{ charge: { amountMinor: 12548, currency: 'AED' } }]);
  expect(world.callsTo('/apis/live/add-transaction-buyandsellpayment')).toMatchObject([
    { status: 200, body: { id: ad._id, userId: userid, amount: 12548, currency: 'AED' } },
  ]);
  expect(navigationRef.canGoBack()).toBe(false);
});

test('a free package sends nothing, and its confirmation belongs to the home that is open below', async () => {
  const before = world.callsTo(assignment).length;
  await openApp('FilterFurniture');
  navigationRef.navigate('PaymentScreenClassified', params);
  await press('Free');
  await press('Payment 0.00');
  await expect.poll(currentScreen).toBe('ConfirmAds');
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ item: 'Furniture and Garden' });
  expect(world.callsTo(assignment)).toHaveLength(before);

  act(() => navigationRef.goBack());
  expect(currentScreen()).toBe('FilterFurniture');
});
