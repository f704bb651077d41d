import { expect, test } from 'vitest';
import { adTitled } from '../../localserver/market/ads';
import { openApp, server } from './openApp';

test('somebody finds a flat and a car in the market, and reaches their sellers', async () => {
  const [flat, car] = ['over the marina', 'Nissan Patrol'].map((title) => adTitled(server.world, title));
  const phone = await openApp();
  const back = () => {
    phone.ask('back');
    return phone.settle();
  };
  await phone.open('MarketPlace');
  await phone.press(flat.shortTitle!);
  await phone.press('Message');
  await phone.see('Perfect, see you there.');
  await phone.type('Type message...', 'I am downstairs');
  await phone.press('Send');
  await expect.poll(() => server.world.callsTo('/apis/productchat/product-chat-send')).toMatchObject([{ status: 200 }]);
  await back();

  await phone.press('Show Map');
  await phone.see('Close');
  await back();
  await phone.press('Picture 1 of 5');
  await phone.press('Next');
  await phone.see('2 / 5');
  await back();

  await phone.press('Share');
  const link = `https://share.plendi.example/product/${flat._id}/two-bedrooms-over-the-marina-chiller-free`;
  await expect.poll(() => phone.called('share')).toMatchObject([[{ message: `Check out this Product! ${link}` }]]);
  await back();

  await phone.press(car.shortTitle!);
  await phone.see('Car Overview');
  await phone.press('Call');
  await expect.poll(() => phone.called('openURL')).toEqual([[`tel:+${car.phoneNo}`]]);
  await phone.press('View Profile');
  await phone.see('Agents');
});
