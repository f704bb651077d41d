/*
 * Starts a real server, swaps the ads in its store for eight fixed ones, and checks over HTTP
 * which ads each query finds. The expected ids are compared as one joined text, so their order
 * counts as well. The table runs with a signed-in device; the last test uses a guest to tell the
 * open search from the lists that need a token.
 */
import { afterAll, expect, test } from 'vitest';
import { deviceOf, signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { type Ad, adStore } from './ads';

const server = await startServer();
afterAll(() => server.close());
const device = await signedInDevice(server, 'layla');

const store = adStore(server.world);
/**
 * The given fields come last, so an ad can replace a default, as the draft does with its status.
 */
const ad = (_id: string, add_post: Ad['add_post'], fields: object): Ad => ({
  ...{ _id, add_post, userid: device._id, createdAt: '', viewsCount: 0, images: [], mainCategory: '', subCategory: '' },
  status: 'live',
  ...fields,
});
// Emptied in place, because the server reads this same array. Figures are numbers in some ads and
// text in others, so that both forms get compared.
store.splice(
  0,
  Infinity,
  ad('studio', 'Property', {
    propertyType: 'Property for Rent',
    bedrooms: 0,
    size: 500,
    price: '4000',
    city: 'Umm al Quwain',
    lat: 25,
    long: 55,
  }),
  ad('villa', 'Property', {
    propertyType: 'Off-plan Properties',
    bedrooms: '4',
    size: '3000',
    price: 2e6,
    lat: '25.05',
    long: '55',
  }),
  ad('bare', 'Property', {}),
  ad('draft', 'Property', { status: 'draft', price: 1, lat: 25, long: 55 }),
  ad('old', 'Motors', {
    makemodel: 'Nissan Sunny',
    year: '2012',
    regional_specs: 'GCC Specs',
    transmission_types: 'Manual Transmission',
  }),
  ad('new', 'Motors', {
    makemodel: 'Nissan Leaf',
    year: 2024,
    fueltype: 'Electric',
    transmission_types: 'Automatic Transmission',
  }),
  ad('lamp', 'classified', { shortTitle: 'Green lamp', age: '1–2 Years', condition: 'Good' }),
  ad('sofa', 'Furniture and Garden', { shortTitle: 'Green sofa', usage: 'Used Once' }),
);

const HOMES = '/apis/property/propertyfilter/live?add_post=Property';
const CARS = '/apis/motors/motorsdetails/live?add_post=Motors';
const ANY = '/apis/property/recommandproperty/live?page=1';
const NEAR = '/apis/property/nearbyproperty/live?add_post=Property&lat=25&long=55';

// The villa's 3000 square feet are 279 square metres, within 250 to 300. It lies 0.05 degrees
// north of the point asked for, about 5.6 km, so 10 km finds it and 1 km doesn't.
test.each([
  [HOMES, 'studio villa bare'],
  [`${HOMES}&propertyType=Off-Plan Properties`, 'villa'],
  [`${HOMES}&bedrooms=Studio`, 'studio'],
  [`${HOMES}&location=Umm Al Quwain`, 'studio'],
  [`${HOMES}&minPrice=0&maxPrice=10000`, 'studio'],
  [`${HOMES}&minPrice=0&maxPrice=0`, ''],
  // In square metres, where the ads have square feet.
  [`${HOMES}&minSize=250&maxSize=300`, 'villa'],
  [`${HOMES}&minSize=0&maxSize=10000`, 'studio villa bare'],
  [`${ANY}&add_post=property&propertyType=Rent`, 'studio'],
  [`${NEAR}&kilometer=1`, 'studio'],
  [`${NEAR}&kilometer=10`, 'studio villa'],
  [`${CARS}&makemodel=nissan&regional_specs=GCC&transmissiontypes=Manual`, 'old'],
  [`${CARS}&yearFrom=2015&yearTo=2026&fueltype=Electric`, 'new'],
  [ANY, 'lamp sofa'],
  [`${ANY}&add_post=classified`, 'lamp'],
  [`${ANY}&age=1–2 Years&condition=Good`, 'lamp'],
  [`${ANY}&title=green&usage=Used Once`, 'sofa'],
])('%s finds: %s', async (path, found) => {
  const { data } = await device.get(path);
  // An empty list joins to an empty text, which is how a row expects nothing.
  expect(data.users.map(({ _id }: Ad) => _id).join(' ')).toBe(found);
});

test('the search for goods needs no token, and finds furniture too', async () => {
  const guest = deviceOf(server, 'guest');
  // Without the search text, the same add_post finds the lamp alone.
  expect((await guest.get(`${ANY}&add_post=classified&search=green`)).data.total).toBe(2);
  expect((await guest.get(HOMES)).status).toBe(401);
});
