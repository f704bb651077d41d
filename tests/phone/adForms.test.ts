import { expect, test } from 'vitest';
import { presentCard, provider } from '../../localserver/core/payments';
import { adStore } from '../../localserver/market/ads';
import { storedSession } from '../../tools/signIn';
import { openApp, server } from './openApp';

test('a car is posted in two steps, with a step back on the way, and paid once by Google Pay, though its first answer is lost', async () => {
  const { world } = server;
  const phone = await openApp({ stored: await storedSession(server.url) });
  const press = async (...titles: string[]) => {
    for (const title of titles) await phone.press(title);
  };
  await phone.see('Home feed');
  await phone.open('MotorsAds');
  await press('Add Picture (Max 5)');
  await phone.see('Remove photo');
  await phone.type('Enter title', 'A red coupe');
  await press('Ajman', 'Used Cars', 'Coupe', 'Next');
  await phone.see('Finish');
  phone.ask('back');
  await phone.settle();
  await press('Next');
  await phone.see('Finish');
  await phone.type('Phone No', '0501234567');
  await phone.type('Price', '61000');
  await press('Finish', 'Standard', 'Payment 8.40', 'Google Pay');

  phone.ask('cardSheet', 'paid unheard');
  await press('Pay with Google Pay');
  await phone.see('Payment failed');
  await phone.settle();
  phone.ask('cardSheet', 'paid');
  // The faked sheet tells the server nothing.
  presentCard(provider(world).intents.at(-1)!);
  await press('Pay with Google Pay');
  await phone.see('Post Added Successfully');
  expect(world.callsTo('/apis/live/createPayment')).toHaveLength(1);
  expect(phone.called('confirmPlatformPay')[1]).toMatchObject([
    { currencyCode: 'AED', testEnv: true, billingAddressConfig: { format: 'FULL' } },
  ]);
  expect(adStore(world).filter(({ shortTitle }) => shortTitle === 'A red coupe')).toMatchObject([
    { phoneNo: '971501234567', images: { length: 1 }, packageid: expect.any(String) },
  ]);
});
