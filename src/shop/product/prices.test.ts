import { expect, test } from 'vitest';
import type { ShopProduct } from '../records';
import { cardPrice, pagePrice } from './prices';

test.each([
  // The product's price, its first size's, the discount and whether that is on; then the card's and the page's.
  [89.99, undefined, 15, true, 76.49, 76.49],
  [29.9, undefined, 10, true, 26.91, 26.91],
  [11.25, undefined, 10, true, 10.13, 10.13],
  [100, 120, 15, false, 120, 120],
  [100, 0, 15, true, 85, 0],
  [undefined, undefined, 15, true, 0, 0],
])('%s, a size at %s, %s percent off (%s)', (price, sizePrice, value, isDiscounted, onCard, onPage) => {
  const sizes = sizePrice === undefined ? [] : [{ size: 'M', price: sizePrice }];
  const product = { price, sizes, specialDiscount: { isDiscounted, value } } as ShopProduct;
  expect([cardPrice(product).finalPrice, pagePrice(product).finalPrice]).toEqual([onCard, onPage]);
});
