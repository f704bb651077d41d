import { expect, test } from 'vitest';
import { orders } from '../../localserver/shop/buying';
import { storedSession } from '../../tools/signIn';
import { openApp, server } from './openApp';

test('a dish is ordered to the place where the phone is', async () => {
  const phone = await openApp({ stored: await storedSession(server.url) });
  await phone.see('Home feed');
  await phone.open('FoodDashboard');
  await phone.see('Popular Restaurants');
  const [{ props: strip }] = phone.ask('nodes').filter(({ name }: { name: string }) => name === 'RNCSafeAreaView');
  expect(strip.backgroundColor >>> 0).toBe(0xffec2578);
  await phone.press('Save');
  await phone.settle();
  await phone.see('Popular Restaurants');
  await phone.press('Stack & Smash');
  await phone.press('Add');
  await phone.see('item added to cart');
  await phone.press('Check out');
  await phone.see('Classic Cheeseburger');
  await phone.settle();
  await phone.press('Checkout');
  await phone.see('Downtown Dubai, Dubai');
  await phone.press('Cash on Delivery');
  await phone.settle();
  await phone.press('Place Order');
  await phone.see('Order Details');
  expect(orders(server.world).at(-1)).toMatchObject({ address: { currentAddress: expect.stringContaining('Dubai') } });
});

test('who keeps the location to themselves has chosen no place until the map is moved', async () => {
  const phone = await openApp({ stored: await storedSession(server.url), refused: ['_LOCATION'] });
  await phone.see('Home feed');
  await phone.open('FoodDashboard');
  await phone.press('Delivery Location');
  await phone.settle();
  expect(phone.texts().filter((text) => text.includes(' - Dubai - '))).toEqual([]);
});
