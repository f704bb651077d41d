import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshPhone, openScreen, press, type } from '#tests/app';
import { see, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { categories } from '../../../localserver/market/categories';

const { world } = server;
const CARS = '/apis/motors/motorsdetails/live';
const GOODS = '/apis/property/recommandproperty/live';
const lastQuery = (path: string) => world.callsTo(path).at(-1)?.query;

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('with every section closed the marketplace says so', async () => {
  await openScreen('MarketPlace');
  await see('Marketplace is coming soon');
  expect(world.callsTo('/apis/property/getMarketPlacedata')).toEqual([]);
});

test('a chip wins over a page that is loading, and a filter drops chip and category', async () => {
  const { _id, subcategories } = categories.find(({ name }) => name === 'Used Cars')!;
  const release = world.hold(CARS);
  await openScreen('MotorsSubcategory', { category: _id, subCategory: subcategories });
  await expect.poll(() => lastQuery(CARS)).toEqual({ page: '1', limit: '10', add_post: 'Motors', Category: _id });
  await press('Coupe');
  await see(/Ford Mustang/);
  release();
  expect(screen.queryByText(/Nissan Patrol/)).toBeNull();

  await tap('Filter');
  await type('Price Range: From', '');
  await press('GCC');
  await press('Manual');
  await press('Apply Filters');
  await see(/Suzuki Swift/);
  expect(lastQuery(CARS)).toEqual({
    ...{ page: '1', limit: '10', add_post: 'Motors', regional_specs: 'GCC', transmissiontypes: 'Manual' },
    ...{ maxPrice: '20000', yearFrom: '2015', yearTo: String(new Date().getFullYear()) },
  });
  expect(screen.queryByText('Coupe')).toBeNull();
});

test('a submitted search is kept and may be short; it can be tried again, and outlasts an emptied field', async () => {
  await openScreen('FilterFurniture');
  await tap('Search');
  world.answerNext(GOODS, { status: 500 });
  const field = await type('What are you looking for?', 'sofa');
  fireEvent.keyDown(field, { key: 'Enter' });
  await see('Recent Searches');
  await press('Try again');
  await see(/Green velvet sofa/);
  expect(world.callsTo(GOODS).at(-1)).toMatchObject({ userId: '', query: { add_post: 'classified', search: 'sofa' } });
  await type('What are you looking for?', '');
  await see(/Green velvet sofa/);
});
