import { expect, test } from 'vitest';
import { orders } from '../../localserver/shop/buying';
import { openApp, server } from './openApp';

test('somebody picks a size and orders it with a voucher', async () => {
  const phone = await openApp();
  await phone.open('ShoppingDashboard');
  await phone.see('Exclusive Deals');
  await phone.press('Close');
  await phone.press('Flowing Summer Dress');
  await phone.press('XL');
  await phone.press('Add to Cart');
  await phone.press('One more');
  await phone.see('Total: AED 318.40');
  await phone.settle();
  await phone.press('Checkout');
  await phone.press('Discount Voucher');
  await phone.press('Apply');
  await phone.see('Change Voucher');
  await phone.press('Pay');
  await phone.press('Google Pay');
  await phone.press('Pay Now');
  await phone.press('View My Orders');
  await phone.see('AED 303.4');
  expect(orders(server.world).at(-1)).toMatchObject({ products: [{ size: 'XL', qty: 2 }], payment: { amount: 303.4 } });
});
