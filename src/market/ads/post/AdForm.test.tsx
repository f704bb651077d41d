import { act, fireEvent, screen, within } from '@testing-library/react';
import * as v from 'valibot';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { usePopups } from '#/core/tell';
import { device } from '#/platform/device';
import { currentScreen, freshPhone, openApp, openScreen, press, type } from '#tests/app';
import { choose, photo } from '#tests/media';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { deviceOf } from '../../../../localserver/core/testClient';
import { adStore, showAd } from '../../../../localserver/market/ads';
import { ListingAd } from '../records';

const { world } = server;
const titled = (title: string) => adStore(world).filter(({ shortTitle }) => shortTitle === title);
const lastBody = (path: string) => world.callsTo(path).at(-1)!.body;

async function addPhotos(count: number) {
  const before = screen.queryAllByLabelText('Remove photo').length;
  await press('Add Picture (Max 5)');
  await choose(...Array.from({ length: count }, () => photo()));
  await expect.poll(() => screen.queryAllByLabelText('Remove photo').length).toBe(before + count);
}

async function pressAll(...titles: string[]) {
  for (const title of titles) await pressWhenFree(title);
}

async function isRefused(button: string, toast: string) {
  await pressWhenFree(button);
  await screen.findAllByText(toast);
}

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('a property ad is checked, made once, and saved over after going back', async () => {
  await openApp('CreateAds');
  await isRefused('Continue', 'Select the image from Add Picture Section');
  await press('Add Picture (Max 5)');
  await choose(...Array.from({ length: 6 }, () => photo()));
  await answerAlert('Limit Exceeded');
  await press('Add Picture (Max 5)');
  await answerAlert('Limit Reached');
  await type('Enter title', 'Loft by the creek');
  await pressAll('Sharjah', 'Property for Rent', 'Apartments for rent', 'Studio', 'Agent', 'Property for Sale');
  await isRefused('Continue', 'Select the Main category');
  await pressAll('Villas for sale', 'Townhouse');

  world.answerNext('/apis/property/addproperty', { status: 400, body: { error: 'Not today' } });
  await pressWhenFree('Continue');
  expect(await answerAlert('Error')).toContain('Not today');
  await pressWhenFree('Continue');
  // One 0 too many can be taken back.
  expect(await type('Price', '25.000')).toHaveProperty('value', '25.000');
  await type('Price', '-٩٥٠,٠٠٠');
  await press('Shared Pool');
  navigationRef.goBack();
  await addPhotos(1);
  await pressWhenFree('Continue Editing');
  await see('Same Number?');
  expect(titled('Loft by the creek')).toMatchObject([{ status: 'draft', city: 'Sharjah', images: { length: 6 } }]);

  await press('Same Number?');
  await type('Phone No', '050 123 4567');
  await isRefused('Next', 'Select occupancyStatus');
  await pressAll('Vacant', 'Unfurnished', 'Balcony', 'Next');
  await expect.poll(currentScreen).toBe('PaymentScreenProperty');
  expect(lastBody('/apis/property/updateproperty')).toEqual({
    id: titled('Loft by the creek')[0]._id,
    add_post: 'Property',
    phoneNo: '971501234567',
    whatsapp: '971501234567',
    price: '950000',
    readyDate: expect.stringMatching(/Z$/),
    furnished: false,
    occupancyStatus: 'Vacant',
    amenities: ['Shared Pool', 'Balcony'],
  });
});

test('an ad that has no address yet takes the one under its pin, also when the phone’s own comes meanwhile', async () => {
  let tellPosition!: (position: object) => void;
  const getCurrentPosition = (tell: typeof tellPosition) => (tellPosition = tell);
  const geolocation = { getCurrentPosition, watchPosition() {}, clearWatch() {} };
  Object.defineProperty(navigator, 'geolocation', { value: geolocation, configurable: true });
  onTestFinished(() => void Reflect.deleteProperty(navigator, 'geolocation'));
  await openApp('CreateAdsdetails', { id: '1' });
  await see('Enter Location');
  await pressWhenFree('Change');
  const { textContent: before } = await see(/^\d+ Street/);
  tellPosition({ coords: { latitude: 25.3239, longitude: 55.3847, accuracy: 20 } });
  await screen.findByText('Al Majaz - Sharjah - United Arab Emirates');
  fireEvent.doubleClick(screen.getAllByLabelText('Map').at(-1)!, { clientX: 200, clientY: 100 });
  await expect.poll(() => screen.queryByText(before!)).toBeNull();
  await pressWhenFree('Confirm Location');
  await see(/^\d+ Street/);
});

test.each([
  [
    'Property',
    'CreateAds',
    'Continue Editing',
    'Next',
    { readyDate: '2031-03-01T08:00:00.000Z', furnished: true, occupancyStatus: 'Occupied', bedrooms: '3' },
    { whatsapp: 'WhatsApp', bedrooms: 'Bedrooms' },
  ],
  [
    'Motors',
    'MotorsAds',
    'Next',
    'Finish',
    { externalcolor: 'Teal', transmission_types: 'Manual Transmission' },
    { whatsapp: 'Whatsapps No' },
  ],
] as const)(
  'a %s draft keeps what it had, but for the photo that is deleted and the numbers that are erased',
  async (vertical, route, first, second, own, erased) => {
    const draft = adStore(world).findLast(
      (ad) => ad.userid === world.people[0]._id && ad.add_post === vertical && ad.status === 'draft',
    )!;
    const kept = { ...own, phoneNo: '447700900123', whatsapp: '971501234567', price: '47000', location: 'Al Nahda' };
    const images = ['a', 'b'].map((_id, index) => ({ _id, slNo: index + 1, image: `/uploads/${_id}.jpg` }));
    Object.assign(draft, kept, { images });
    await openApp(route, { item: v.parse(ListingAd, showAd(world, draft)) });
    fireEvent.click((await screen.findAllByLabelText('Remove photo'))[0]);
    await answerAlert('Delete Image', 'Delete');
    if (vertical === 'Property') await answerAlert('Success');
    await expect.poll(() => screen.queryAllByLabelText('Remove photo').length).toBe(1);
    await pressWhenFree(first);
    await see('Phone No');
    await pressWhenFree(second);
    await expect.poll(currentScreen).toBe(`PaymentScreen${vertical}`);
    expect(draft).toMatchObject({ ...kept, images: [{ _id: 'b' }] });

    act(() => navigationRef.goBack());
    for (const label of Object.values(erased)) await type(label, '');
    act(() => navigationRef.goBack());
    await pressWhenFree(first);
    await pressWhenFree(second);
    await expect.poll(currentScreen).toBe(`PaymentScreen${vertical}`);
    expect(draft).toMatchObject({ ...kept, ...Object.fromEntries(Object.keys(erased).map((key) => [key, ''])) });
  },
);

/** Opens the form of the furniture home and fills it in. */
async function offerSofa(title: string) {
  await openScreen('FilterFurniture');
  await pressWhenFree('Post Ads');
  await addPhotos(2);
  const form = within((await see('Ads Post')).closest<HTMLElement>('[aria-modal]')!);
  await type('Enter a short title', title);
  await type('Phone No', '0501112233');
  for (const chip of ['Ajman', 'Living Room', 'Sofas', 'Hide Phone No', '1–2 Years'])
    fireEvent.click(await form.findByText(chip));
  return form;
}

test('a sofa is posted once, without its hidden number, though the token has expired and the form is closed', async () => {
  const form = await offerSofa('Green sofa');

  for (const answer of [{ status: 0 }, { status: 200, body: { success: false } }]) {
    world.answerNext('/apis/property/classifiedadd', answer);
    await pressWhenFree('Post');
    expect(await answerAlert('Error')).toContain('Failed to upload property');
  }

  await deviceOf(server, await device.id()).post('/test/expire-tokens');
  const post = await form.findByText('Post');
  fireEvent.click(post);
  fireEvent.click(post);
  fireEvent.click(form.getByLabelText('Back'));
  await expect.poll(currentScreen).toBe('PaymentScreenClassified');
  expect(titled('Green sofa')).toMatchObject([
    { add_post: 'Furniture and Garden', age: '1–2 Years', images: { length: 2 } },
  ]);
  expect(JSON.stringify(titled('Green sofa'))).not.toContain('501112233');
  expect(lastBody('/apis/property/classifiedadd')).toMatchObject({
    contactoptions: 'Messages calls whatsapp',
  });
  expect(lastBody('/apis/property/classifiedadd')).not.toHaveProperty('usage');
});

test('whoever leaves while an ad is being sent reads that it is posted', async () => {
  const form = await offerSofa('Blue sofa');
  const post = world.hold('/apis/property/classifiedadd');
  fireEvent.click(await form.findByText('Post'));
  fireEvent.click(form.getByLabelText('Back'));
  act(() => navigationRef.goBack());
  post();
  await see('Post Added Successfully');
  expect(titled('Blue sofa')).toHaveLength(1);
  expect(currentScreen()).toBe('HomeDodovu');

  usePopups.setState({ toast: undefined });
  const userid = world.people[0]._id;
  const { _id: id } = adStore(world).find((ad) => ad.userid === userid && ad.add_post === 'Motors')!;
  act(() => navigationRef.navigate('MotorsAdsdetails', { id, userid }));
  await type('Phone No', '0501112233');
  await type('Price', '47000');
  const finish = world.hold('/apis/motors/updatemotors');
  await pressWhenFree('Finish');
  act(() => navigationRef.navigate('NotificationPage'));
  finish();
  await see('Post Added Successfully');
  act(() => navigationRef.goBack());
  await expect.poll(currentScreen).toBe('PaymentScreenMotors');
});
