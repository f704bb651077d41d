import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openApp, press } from '#tests/app';
import { answerAlert, pressWhenFree, rest, see, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { addLine, cartOf, orders } from '../../localserver/shop/buying';
import { catalogue, productNamed } from '../../localserver/shop/catalogue';
import { shop } from '../../localserver/shop/seller';
import { shopCart } from './shopCart';

const { world } = server;
const FAILED = 'Something went wrong while processing payment.';

beforeEach(freshPhone);

async function shopper(name: string) {
  const { _id } = await signIn(`${name}@plendi.example`);
  return {
    cart: cartOf(world, shop, _id),
    add: (product: string, qty = 1) => addLine(world, shop, _id, productNamed(world, product)._id, '', qty),
    orders: () => orders(world).filter(({ userid }) => userid === _id),
  };
}

async function goToPayment() {
  await pressWhenFree('Checkout');
  await press('Pay');
  await press('Cash on Delivery');
}

test('only an add that the server took leads to the cart, where a first load that fails is offered again', async () => {
  const hessa = await shopper('hessa');
  await openApp('SingleProduct', { productData: productNamed(world, 'Everyday Cotton T-Shirt') });
  await press('Add to Cart');
  await see('Please select a size');
  await press('XXL');
  await pressWhenFree('Add to Cart');
  await see('This is sold out');
  expect(currentScreen()).toBe('SingleProduct');

  await press('XL');
  await see('AED 35.91');
  world.answerNext('/api/cart/list', { status: 500, times: Infinity });
  await pressWhenFree('Add to Cart');
  await see("Couldn't load this");
  world.switches.length = 0;
  await press('Try again');
  await see('Total: AED 35.91');
  expect(hessa.cart).toMatchObject([{ size: 'XL', qty: 1 }]);
});

test('the cart ends as the server’s after quick presses and late lists, and goes with its user', async () => {
  const kwame = await shopper('kwame');
  kwame.add('Match Football');
  kwame.add('Weekend Shades');
  const { products } = catalogue(world);
  products.splice(products.indexOf(productNamed(world, 'Weekend Shades')), 1);
  await openApp('ViewCart');
  await see('No longer available');
  await rest();
  fireEvent.click(screen.getAllByLabelText('Delete')[1]);
  await see('Total: AED 95.00');
  await rest();

  world.answerNext('/api/cart/list', { delay: 1000, afterwards: true });
  const late = shopCart.fetchCart();
  await expect.poll(() => world.switches).toEqual([]);
  world.answerNext('/api/cart/increase/*', { delay: 200 });
  for (const label of ['One more', 'One less', 'One more', 'One more']) fireEvent.click(screen.getByLabelText(label));
  fireEvent.click(screen.getByText('Checkout'));
  await see('Total AED 290.00');
  expect(kwame.cart[0].qty).toBe(3);
  act(() => navigationRef.goBack());
  await late;
  await see('Total: AED 285.00');

  kwame.add('Quick-Boil Kettle');
  await act(() => shopCart.fetchCart());
  for (const label of ['Delete', 'Delete', 'One less']) fireEvent.click(screen.getAllByLabelText(label)[1]);
  fireEvent.click(screen.getByText('Checkout'));
  await see('Total AED 290.00');
  act(() => navigationRef.goBack());

  await rest();
  const release = world.hold('/api/cart/delete/*', { status: 500 });
  fireEvent.click(screen.getByLabelText('Delete'));
  fireEvent.click(screen.getByText('Checkout'));
  release();
  await answerAlert('Your cart has changed. Please check it.');
  expect(currentScreen()).toBe('ViewCart');

  world.answerNext('/api/cart/increase/*', { status: 0 });
  fireEvent.click(screen.getByLabelText('One more'));
  await pressWhenFree('Checkout');
  expect(await answerAlert('Error')).toContain('Check your connection and try again.');

  const refuse = world.hold('/api/cart/increase/*', { status: 500 });
  fireEvent.click(screen.getByLabelText('One more'));
  await pressWhenFree('Checkout');
  act(() => navigationRef.navigate('MyOrder'));
  refuse();
  await act(() => shopCart.settledLines().catch(() => undefined));
  expect(screen.queryByRole('alertdialog')).toBeNull();

  world.answerNext('/api/cart/list', { status: 500, times: Infinity });
  await freshPhone();
  await signIn('mei@plendi.example');
  await openApp('ViewCart');
  await see('Total: AED 0.00');
});

test('a press too many on a line that has gone leaves the next one alone', async () => {
  const priya = await shopper('priya');
  priya.add('Match Football');
  priya.add('Quick-Boil Kettle');
  await openApp('ViewCart');
  await see('Match Football');
  await rest();
  // However long a busy machine takes.
  vi.useFakeTimers({ toFake: ['Date'] });
  fireEvent.click(screen.getAllByLabelText('One less')[0]);
  await waitFor(() => expect(screen.queryByText('Match Football')).toBeNull());
  fireEvent.click(screen.getByLabelText('One less'));
  vi.useRealTimers();
  expect(await shopCart.settledLines()).toHaveLength(1);
});

test('a cart that has changed or holds what is gone is not ordered, and an order that was refused or whose answer was lost is not doubled', async () => {
  const aarav = await shopper('aarav');
  aarav.add('Match Football');
  await openApp('ViewCart');
  await goToPayment();
  aarav.add('Quick-Boil Kettle');
  await press('Pay Now');
  await answerAlert('Your cart has changed. Please check it.');
  await see('Total: AED 194.00');

  const { products } = catalogue(world);
  const kettle = products.splice(products.indexOf(productNamed(world, 'Quick-Boil Kettle')), 1);
  await goToPayment();
  await press('Pay Now');
  await answerAlert('Your cart has changed. Please check it.');
  await see('No longer available');
  expect(world.callsTo('/api/order/add')).toEqual([]);
  products.push(...kettle);

  await goToPayment();
  for (const how of [{ status: 409 }, { status: 200, body: { success: false } }]) {
    world.answerNext('/api/order/add', how);
    await pressWhenFree('Pay Now');
    expect(await answerAlert('Error')).toContain(FAILED);
  }
  for (const how of [{ status: 503 }, { status: 0, afterwards: true }]) {
    world.answerNext('/api/order/add', how);
    await pressWhenFree('Pay Now');
    await answerAlert('Your order may have been placed');
  }
  await pressWhenFree('Pay Now');
  expect(await answerAlert('Error')).toContain('Cart is empty!');
  expect(aarav.orders()).toMatchObject([{ payment: { amount: 199 }, deliveryfee: 5 }]);
});

test('an order that the phone has sent twice isn’t told as refused', async () => {
  const james = await shopper('james');
  james.add('Match Football');
  await openApp('ViewCart');
  await goToPayment();
  // The first one is taken, and the answer is the second one's.
  world.answerNext('/api/order/add', { status: 409, afterwards: true });
  await press('Pay Now');
  await answerAlert('Your order may have been placed');
  expect(james.orders()).toHaveLength(1);
});

test('“Pay Now” stays busy for a slow order when its screen is opened anew', async () => {
  const amina = await shopper('amina');
  amina.add('Match Football');
  await openApp('ViewCart');
  await goToPayment();
  // Never answered: the connection is cut below.
  world.hold('/api/order/add', { afterwards: true });
  await press('Pay Now');
  await expect.poll(amina.orders).toHaveLength(1);
  act(() => navigationRef.goBack());
  await press('Pay');
  await press('PayPal');
  const pay = await screen.findByRole('button', { name: 'Pay Now' });
  expect(pay.getAttribute('aria-busy')).toBe('true');

  server.server.closeAllConnections();
  await answerAlert('Your order may have been placed', 'View My Orders');
  await see(`Order ID: ${amina.orders()[0].orderid}`);
});

test('an order that is placed beneath another screen is told of there; the confirmation waits below', async () => {
  const saeed = await shopper('saeed');
  saeed.add('Match Football');
  await openApp('ViewCart');
  await goToPayment();
  const place = world.hold('/api/order/add');
  await press('Pay Now');
  act(() => navigationRef.navigate('NotificationPage'));
  place();
  await see('Order Placed Successfully 🎉');
  expect(currentScreen()).toBe('NotificationPage');
  act(() => navigationRef.goBack());
  await see('Order Details');
});

test('orders stand under their own tab, and a review shows on return', async () => {
  await signIn();
  world.answerNext('/api/order/list', { status: 500, times: Infinity });
  await openApp('MyOrder');
  await see("Couldn't load this");
  await tap('Packed');
  await see("Couldn't load this");
  world.switches.length = 0;
  await tap('Try again');
  await tap('Shipped');
  await see('Studio Wireless Headphones');
  expect(screen.queryByText('Everyday Cotton T-Shirt')).toBeNull();

  await press('Leave a Review');
  fireEvent.click(await screen.findByRole('radio', { name: '3 of 5 stars' }));
  world.answerNext('/api/order/review', { status: 200, body: { success: false } });
  await press('Submit Review');
  await answerAlert('Error');
  world.answerNext('/api/order/list', { status: 500, times: Infinity });
  await pressWhenFree('Submit Review');
  await answerAlert('Thank you for your review!');
  await screen.findByRole('img', { name: '3 of 5 stars' });
  await waitFor(() => expect(screen.getAllByText('Leave a Review')).toHaveLength(1));
});
