import { expect, test } from 'vitest';
import { orders } from '../../localserver/shop/buying';
import { button, logIn, newDevice, server, shown } from './walk';

test('with the phone in Dubai and the pin in Sharjah, dinner comes from Sharjah and goes there', async () => {
  const page = await newDevice();
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 25.1972, longitude: 55.2744 });
  await logIn(page, 'mei@plendi.example');
  await shown(page, 'Market').click();
  await shown(page, 'Food').first().click();
  await shown(page, 'Cedar Spit').first().waitFor();

  await button(page, 'Delivery Location').click();
  await page.getByLabel('Map', { exact: true }).hover({ position: { x: 195, y: 340 } });
  await page.mouse.wheel(0, 3000);
  await page.mouse.move(280, 240);
  await page.mouse.down();
  await page.mouse.move(135, 425, { steps: 4 });
  await page.mouse.up();
  await shown(page, /Sharjah/).waitFor();
  await shown(page, 'Confirm').click();
  await shown(page, 'Save and continue').click();
  await shown(page, /Lagoon Grill House|Copper Handi/)
    .first()
    .click();

  await button(page, 'Add').first().dblclick();
  await shown(page, /^2 items/).click();
  await shown(page, 'Priority').click();
  await shown(page, 'Checkout').click();
  await button(page, 'Edit').click();
  await page.getByLabel('Delivery Instructions :').fill('Blue gate');
  await shown(page, 'Leave at the Door').click();
  await shown(page, 'Cash on Delivery').click();
  await shown(page, 'Place Order').click();
  await shown(page, 'Continue').click();
  await shown(page, 'Cuisines').waitFor();
  await button(page, 'Delivery Location')
    .getByText(/Sharjah/)
    .waitFor();
  expect(orders(server.world).at(-1)).toMatchObject({
    products: [{ qty: 2 }],
    deliveryfee: 10,
    address: { shippingAddress: expect.stringContaining('Sharjah'), email: 'Blue gate', leaveatdoor: true },
  });
}, 120_000);
