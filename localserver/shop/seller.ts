/*
 * Describes the shop to the buying code: its addresses, the states of an order, its fees, and the
 * functions that look up, price and present its goods. Prices and stock are read from the
 * catalogue at the moment `offer` is called, and `listed` dresses a stored line with the product's
 * details for carts and orders alike.
 */
import { refuse } from '../core/request';
import type { World } from '../core/world';
import type { Line, Seller } from './buying';
import { productOf } from './catalogue';
import { fils } from './vouchers';

/**
 * Returns a copy, so the stored line keeps the plain id that lookups and reviews compare. A
 * product that is gone turns into null, while the rest of the line stays readable.
 */
function listed(world: World, line: Line) {
  const product = productOf(world, line.productId);
  if (!product) return { ...line, productId: null };
  const { _id, productname, images, vendorId } = product;
  return { ...line, productId: { _id, productname, images, vendorId } };
}

export const shop: Seller = {
  paths: { cart: '/api/cart/', order: '/api/order/add', orders: '/api/order/list' },
  states: ['Order Placed', 'Processing', 'Packed', 'Shipped', 'Out for Delivery', 'Delivered'],
  // 50 is what the payment screen sends that knows no shipping option.
  fees: [5, 15, 50],
  sells: (world, productId) => !!productOf(world, productId),
  offer(world, productId, size) {
    const product = productOf(world, productId) ?? refuse(404, 'This product is no longer available');
    // Where there are sizes, only the chosen one's price and stock count, not the product's own.
    const { price, stock } = product.sizes.length
      ? (product.sizes.find((one) => one.size === size) ?? refuse(400, 'Please select a size'))
      : product;
    if (!stock) refuse(409, 'This is sold out');
    const percent = product.specialDiscount.isDiscounted ? product.specialDiscount.value : 0;
    // Rounded to whole fils, then back in dirhams: 29.9 with 10 percent off gives 26.91.
    return { size: product.sizes.length ? size : '', price: fils(price - (price * percent) / 100) / 100 };
  },
  inCart: listed,
  inOrder: listed,
};
