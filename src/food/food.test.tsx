/*
 * Runs the food part of the app as a user would, from the menu and the cart to orders, categories,
 * places and search, against a local server. The tests reach into that server's world in two ways:
 * they prepare failing, slow or held answers before a press, and afterwards they read the calls
 * and orders it recorded. What is prepared has to match the next request to that path, so the
 * order of the steps matters throughout.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openApp, press, scrollToEnd, type } from '#tests/app';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { categories, dishes, restaurants } from '../../localserver/food/restaurants';
import { food } from '../../localserver/food/routes';
import { addLine, orders } from '../../localserver/shop/buying';

const { world } = server;
const downtown = { latitude: 25.1972, longitude: 55.2744 };
const [shawarma] = dishes(world);
/**
 * Several dishes carry the same label, so the first match is pressed.
 */
const pressLabel = async (label: string) => fireEvent.click((await screen.findAllByLabelText(label))[0]);

beforeEach(freshPhone);

/**
 * The cart and the place are filled in before the app opens, so that it starts with both. What
 * comes back is a function, because the user's orders must be read after the test has placed them.
 */
async function withShawarmas(email: string, count: number) {
  const { _id } = await signIn(email);
  localStorage.setItem('USER_LOCATION', JSON.stringify({ ...downtown, address: 'Downtown' }));
  addLine(world, food, _id, shawarma._id, '', count);
  await openApp('FoodViewcart');
  await see(shawarma.item_name);
  return () => orders(world).filter(({ userid }) => userid === _id);
}

test('each quick "+" adds one, and only what the server took is called added', async () => {
  await signIn('priya@plendi.example');
  await openApp('RestaurantScreen', { restaurant_id: restaurants[0]._id });
  // Fails the first add, so the success message must not appear.
  world.answerNext('/api/cart/food-add', { status: 500 });
  await pressLabel('Add');
  await see("Couldn't add this to your cart");
  expect(screen.queryByText('item added to cart')).toBeNull();

  // The delay keeps the first add under way while the other presses come. None of the three may be
  // lost: 3 * 19.90 = 59.70.
  world.answerNext('/api/cart/food-add', { delay: 200 });
  for (let count = 0; count < 3; count += 1) await pressLabel('Add');
  await see('3 items | AED 59.70');
  // Each press sends a quantity of 1, not the new total.
  expect(world.callsTo('/api/cart/food-add').at(-1)!.body).toMatchObject({
    productId: shawarma._id,
    qty: 1,
    price: 19.9,
    vendorId: restaurants[0]._id,
    status: 'not yet submit',
  });
});

test('a voucher that the cart falls below is taken off for good, and the order is right to the fils', async () => {
  // Three dishes cost 59.70, and the voucher takes off 20, which leaves 39.70.
  const placed = await withShawarmas('amina@plendi.example', 3);
  await press('Discount Voucher');
  await see(/SAVE20/);
  fireEvent.click(screen.getAllByText('Apply')[1]);
  await see('See summary: AED 39.70');
  // Two dishes cost 39.80, and the summary shows just that: the voucher no longer counts.
  await pressLabel('One less');
  await see('See summary: AED 39.80');
  // Back at three, the full 59.70 shows that the voucher hasn't returned by itself.
  await pressLabel('One more');
  await see('See summary: AED 59.70');
  await press('Standard');
  await press('Checkout');

  await see('Downtown');
  await press('Google Pay');
  await press('Place Order');
  await see('Only Cash on Delivery is available');
  await press('Cash on Delivery');
  await pressWhenFree('Place Order');
  await expect.poll(currentScreen).toBe('ViewOrder');
  // 59.70 for the dishes and 7 for the delivery make 66.70, compared exactly, so a rounding error
  // in the sum would fail here.
  expect(placed()).toMatchObject([{ payment: { amount: 66.7 }, deliveryfee: 7, promocode: undefined }]);
});

test('a refused order keeps its texts; a taken one counts though the cart can’t be read afterwards', async () => {
  const placed = await withShawarmas('james@plendi.example', 1);
  await press('Checkout');
  await see('Downtown');
  await pressLabel('Edit');
  await type('Delivery Instructions :', 'Ring twice');
  await press('Cash on Delivery');
  // The first attempt is refused. The text typed above must outlive it, as nothing types it again
  // before the second attempt.
  world.answerNext('/api/order/food-add', { status: 409 });
  await press('Place Order');
  await answerAlert('Error');

  // Holds back the answer to the second attempt, which gives time to prepare the cart's failure
  // while the order is on its way.
  const release = world.hold('/api/order/food-add');
  await pressWhenFree('Place Order');
  // The last call is still the refused one until the new request arrives, so its status tells the
  // two apart.
  await expect.poll(() => world.callsTo('/api/order/food-add').at(-1)!.status).not.toBe(409);
  // Set before the release, so that it meets the reading of the cart that follows the order.
  world.answerNext('/api/cart/food-list', { status: 500 });
  release();
  await expect.poll(currentScreen).toBe('ViewOrder');
  // One order only, although it was sent twice. The delivery instructions travel in the email
  // field of the address.
  expect(placed()).toMatchObject([{ address: { email: 'Ring twice', currentAddress: 'Downtown' } }]);
  world.switches.length = 0;
});

test('quick taps on categories end with the last one’s dishes, none missing after a failed page', async () => {
  await signIn();
  const path = '/api/food/get-items-by-categories';
  await openApp('CategoryWiseRestaurant', { ...downtown, category_id: categories[0]._id });
  await see('Classic Cheeseburger, Small');
  // Makes the pizzas slow, so that their answer comes after the user has moved on to the salads.
  world.answerNext(path, { delay: 400 });
  await press('Pizza');
  // Waits until the Pizza request has taken the delayed answer. Otherwise the Salads request could
  // get it instead.
  await expect.poll(() => world.switches).toEqual([]);
  await press('Salads');
  const row = await see('Greek Salad, Small');
  world.answerNext(path, { status: 500 });
  // Scrolls again on each try, until the next page has been asked for and has failed.
  await waitFor(() => {
    scrollToEnd(row);
    screen.getByText('Try again');
  });
  await press('Try again');
  const asked = () => world.callsTo(path).map(({ query, status }) => `${query.category_id} ${query.page} ${status}`);
  // The page that failed must be asked for again, not skipped: page 2 of the salads, this time
  // with 200.
  await expect.poll(asked).toContain(`${categories[6]._id} 2 200`);
  // The late pizzas must not have slipped in among the salads.
  expect(screen.queryByText(/Pepperoni/)).toBeNull();
});

test('a start without network ends in "Try again"; a place without an address keeps its texts through a failed save', async () => {
  const { _id } = await signIn('kwame@plendi.example');
  await openApp('HomeDodovu');
  // No event tells of it: the app's own offline page would come over the screen, sooner or later.
  const online = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  onTestFinished(() => online.mockRestore());
  act(() => navigationRef.navigate('FoodDashboard'));
  await see('No Internet, Please check your connection.');
  online.mockReturnValue(true);
  await press('Try again');

  // The address lookup fails however often it is asked, so the place can only be shown by its
  // coordinates.
  world.answerNext('/maps/api/geocode/json', { status: 500, times: Infinity });
  await pressLabel('Delivery Location');
  // Nobody has chosen the place where the map starts.
  await see('Select your address');
  fireEvent.doubleClick(screen.getByLabelText('Map'));
  await see('25.276987, 55.296249');
  await press('Confirm');
  await type('Apartment name', 'Pearl 12');
  // The first save fails. The apartment name is typed only once, so finding it in the saved
  // address shows that the form kept it.
  world.answerNext('/apis/auth/update-address', { status: 500, body: { message: 'Not now' } });
  await press('Save and continue');
  await see('Not now');
  await pressWhenFree('Save and continue');
  await see('Popular Restaurants');
  expect(world.person(_id)!.address).toMatchObject([
    { location: '25.276987, 55.296249', houseNumber: 'Pearl 12', type: 'Home', modulename: 'food' },
  ]);
  // Lets the dashboard finish loading, so that no request runs on past the end of the test.
  await expect.poll(() => screen.queryByText('Loading dashboard...')).toBeNull();
});

test('a dish that was found opens as an ad; its term is there next time, below the results', async () => {
  await signIn();
  await openApp('FoodDashboard');
  await press('Search your menu or restaurant');
  fireEvent.change(await screen.findByRole('textbox'), { target: { value: 'falafel pl' } });
  // Looks the dish up anew at each call, because the results are drawn again after coming back.
  const found = async () => (await screen.findAllByText('Falafel Plate'))[0];
  fireEvent.click(await found());
  await expect.poll(currentScreen).toBe('ClassifiedDetails');

  // Screens below stay mounted with their own "Back"; the last one belongs to the screen on top.
  fireEvent.click((await screen.findAllByLabelText('Back')).at(-1)!);
  await press('Search your menu or restaurant');
  await press('falafel pl');
  // The result says where the argument stands, so FOLLOWING means that "Recent Searches" comes
  // after the dish.
  expect((await found()).compareDocumentPosition(await see('Recent Searches'))).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});
