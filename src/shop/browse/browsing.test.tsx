import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshPhone, openApp, press, scrollToEnd, type } from '#tests/app';
import { see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { catalogue } from '../../../localserver/shop/catalogue';

const { world } = server;
const PRODUCTS = '/api/product/categorywiseproduct';

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

test('a page that failed is offered again, and a chip starts at page 1 and keeps to its subcategory', async () => {
  const { categories, products } = catalogue(world);
  const [{ _id, name, subcategories }] = categories;
  const dress = products[0];
  for (let index = 0; index < 10; index += 1)
    products.push({ ...dress, _id: `dress ${index}`, productname: `Dress ${index}` });
  const asked = () => world.callsTo(PRODUCTS).map(({ query }) => [query.page, query.sucategoryId]);

  world.answerNext(PRODUCTS, { status: 500 });
  await openApp('SingleCategoryProduct', { categoryid: _id, categoryname: name });
  await press('Try again');
  const row = await see(dress.productname);
  world.answerNext(PRODUCTS, { status: 500 });
  await waitFor(() => {
    scrollToEnd(row);
    screen.getByText('Try again');
  });
  await press('Try again');
  await see('Evening Wrap Dress');
  expect(asked().slice(0, 4)).toEqual([
    ['1', undefined],
    ['1', undefined],
    ['2', undefined],
    ['2', undefined],
  ]);

  await press('Dresses');
  const first = await see('Dress 0');
  await waitFor(() => {
    scrollToEnd(first);
    screen.getByText('Dress 9');
  });
  expect(screen.queryByText('Court Classic Sneakers')).toBeNull();
  expect(asked().slice(-2)).toEqual([
    ['1', subcategories[0]._id],
    ['2', subcategories[0]._id],
  ]);
});

test('a search is kept when it is submitted, and a subcategory that it finds opens with its products', async () => {
  await openApp('ShoppingSearchscreen');
  fireEvent.keyDown(await type('What are you looking for?', ' & plants '), { key: 'Enter' });
  await see('Recent Searches');
  await press('Vases & Plants');
  await see('Potted Cactus Trio');
  expect(world.callsTo('/api/product/globalsearch')[0].query.search).toBe('& plants');
});
