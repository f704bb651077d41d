/*
 * Runs the cart, orders, reviews and addresses through real requests against one server. Each test
 * signs in people of its own where carts matter, because carts and orders live on in the shared
 * world.
 */
import { afterAll, expect, test } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { productNamed } from './catalogue';
import { vouchers } from './vouchers';

const server = await startServer();
afterAll(server.close);
const { world } = server;
const shirt = productNamed(world, 'Everyday Cotton T-Shirt')._id;
const voucher = (code: string) => vouchers(world).find(({ promo_code }) => promo_code === code)!._id;

/**
 * A signed-in device with shortcuts for the shop.
 */
async function shopper(name: string) {
  const device = await signedInDevice(server, name);
  const lines = async () => (await device.get('/api/cart/list')).data.data;
  return {
    ...device,
    lines,
    // The price of 1 is deliberately wrong: the lines must come back with the catalogue's price.
    add: (size: string) =>
      device.post('/api/cart/add', { productId: shirt, qty: 1, price: 1, sizes: [{ size, price: 1 }] }),
    // Sends the cart as it is at that moment; fields in more replace the usual ones.
    order: async (amount: number, more?: object) =>
      device.post('/api/order/add', {
        orderdate: '2026-01-01',
        ordertime: '10:00',
        products: await lines(),
        payment: { method: 'card', amount },
        address: {},
        deliveryfee: 5,
        ...more,
      }),
  };
}

test('lines are priced from the catalogue, merged by size, and only their owner’s', async () => {
  const [hessa, kwame] = [await shopper('hessa'), await shopper('kwame')];
  // Five attempts leave two lines: M is merged to two units, while XXL and the unknown size are
  // refused. The answers aren't checked here, so a refusal doesn't stop the loop.
  for (const size of ['M', 'XL', 'M', 'XXL', 'no such size']) await hessa.add(size);
  const lines = await hessa.lines();
  expect(lines).toMatchObject([
    { size: 'M', price: 26.91, qty: 2 },
    { size: 'XL', price: 35.91, qty: 1 },
  ]);
  expect((await kwame.get(`/api/cart/list?userId=${hessa._id}`)).status).toBe(403);
  expect((await kwame.get(`/api/order/list?userid=${hessa._id}`)).status).toBe(403);
  // A line is looked for in the caller's own cart, hence 404 and not 403.
  expect((await kwame.call('DELETE', `/api/cart/delete/${lines[0]._id}`)).status).toBe(404);
  // XL goes from one unit to none, which removes its line.
  await hessa.post(`/api/cart/decrease/${lines[1]._id}`);
  expect(await hessa.lines()).toEqual([lines[0]]);
});

test('an order is taken once, at the amount that follows from it, and reviewed once after delivery', async () => {
  const [aarav, mei] = [await shopper('aarav'), await shopper('mei')];
  await aarav.add('M');
  const products = await aarav.lines();
  // The right amount is 26.91 + 5 = 31.91, so 31.9 is one fils short. The next three amounts add
  // up, and are refused for the fee or the voucher itself: 30% of 26.91 is 8.07, which gives 18.84
  // + 5 = 23.84. None of these refusals may empty the cart.
  for (const [amount, more, message] of [
    [31.9, {}, 'The amount doesn’t match your cart'],
    [26.91, { deliveryfee: 0 }, 'There is no such delivery fee'],
    [11.91, { promocode: voucher('SAVE20') }, 'The order is too small for this voucher'],
    [23.84, { promocode: voucher('SUMMER30') }, 'This voucher is no longer valid'],
    [31.91, { products: [{ ...products[0], qty: 2 }] }, 'Your cart has changed'],
  ] as const)
    expect((await aarav.order(amount, more)).data).toEqual({ message });

  // The voucher covers all the goods, so just the delivery fee of 5 is due.
  const { _id, orderid } = (await aarav.order(5, { promocode: voucher('TREAT150') })).data.data;
  expect((await aarav.order(31.91, { products })).data).toEqual({ message: 'Your cart is empty' });

  const review = async (who: typeof mei) =>
    (await who.post('/api/order/review', { orderId: _id, productId: shirt, rating: 3 })).status;
  // Not delivered yet, so it is too early for a review.
  expect(await review(aarav)).toBe(409);
  await aarav.post('/test/order-status', { orderid, status: 'Delivered' });
  // The calls run one after the other: Mei doesn't own the order, Aarav's first review counts and
  // his second is refused.
  expect([await review(mei), await review(aarav), await review(aarav)]).toEqual([404, 200, 409]);
});

test('an address is its owner’s alone', async () => {
  const [amina, mei] = [await shopper('amina'), await shopper('mei')];
  const address = { name: 'Home', location: 'Villa 7, Mirdif', latitude: 25, longitude: 55 };
  expect((await mei.post('/apis/auth/update-address', { userId: amina._id, address })).status).toBe(403);
  await amina.post('/apis/auth/update-address', { userId: amina._id, address });
  const profile = `/apis/auth/getProfile?id=${amina._id}`;
  const [saved] = (await amina.get(profile)).data.user.address;
  expect(JSON.stringify(await mei.get(profile))).not.toContain('Mirdif');
  // Even with the right id, Mei can't delete from a list that isn't hers.
  expect((await mei.post('/apis/auth/delete-address', { addressId: saved._id })).status).toBe(404);
});
