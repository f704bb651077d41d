import { expect, test } from 'vitest';
import { vouchers } from '../../localserver/shop/vouchers';
import { button, logIn, newDevice, server, shown } from './walk';

test(
  'three speakers with a voucher cost the same from the home’s card to the order',
  { timeout: 120_000 },
  async () => {
    const { world } = server;
    const page = await newDevice();
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation({ latitude: 25.08, longitude: 55.14 });
    await logIn(page, 'hessa@plendi.example');
    await shown(page, 'Market').click();
    await shown(page, 'Shopping').first().click();
    await button(page.getByRole('dialog', { name: 'Exclusive Deals' }), 'Close').click();

    await button(page, /Pocket Bluetooth Speaker.*AED 76\.49/).click();
    await shown(page, '15% OFF').waitFor();
    await shown(page, 'AED 76.49').waitFor();
    await button(page, 'Add to Cart').click();
    await button(page, 'One more').dblclick();
    await shown(page, 'Total: AED 229.47').waitFor();
    expect(world.callsTo('/api/cart/add')[0].body).toMatchObject({ price: 89.99, qty: 1, sizes: [] });
    const { address } = await page.evaluate(() => JSON.parse(localStorage.USER_LOCATION));
    await shown(page, address).waitFor();

    await button(page, 'Checkout').click();
    await button(page, 'Edit').click();
    await page.getByLabel('Mobile no.:').fill('050 123 4567');
    await button(page, 'Discount Voucher').click();
    const apply = (code: string) => button(page.getByRole('listitem').filter({ hasText: code }), 'Apply');
    expect(await apply('BIG25').isDisabled()).toBe(true);
    await apply('WELCOME10').click();
    await shown(page, 'Express').click();
    await shown(page, '- AED 20.00').waitFor();
    await shown(page, 'Total AED 224.47').waitFor();
    await button(page, 'Pay').click();
    await shown(page, 'Cash on Delivery').click();
    await button(page, 'Pay Now').click();
    await button(page, 'View My Orders').click();
    await shown(page, 'Qty: 3 | AED 76.49').waitFor();
    await shown(page, 'AED 224.47').waitFor();
    expect(world.callsTo('/api/order/add').map(({ body }) => body)).toMatchObject([
      {
        products: [{ price: 76.49, qty: 3 }],
        promocode: vouchers(world)[0]._id,
        payment: { method: 'cash on delivery', message: 'Cash on Delivery selected. Amount: $224.47', amount: 224.47 },
        address: { shippingAddress: address, mobile: '050 123 4567' },
        deliveryfee: 15,
      },
    ]);

    await button(page, 'Back').click();
    await button(page, 'Continue Shopping').click();
    await page.getByRole('tab', { name: 'Cart', exact: true }).click();
    await shown(page, 'Your Cart is Empty').waitFor();
    expect(world.callsTo('/api/product/dashboardHome')).toHaveLength(1);
  },
);
