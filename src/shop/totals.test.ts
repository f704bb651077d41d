import { expect, test } from 'vitest';
import { shippingOptions, totalsOf } from './totals';
import type { PromoCode } from './vouchers';

const percent = (discount: number, more?: object) => ({ discount, discount_type: 'percentage', ...more }) as PromoCode;
const fixed = (discount: number, more?: object) => percent(discount, { discount_type: 'amount', ...more });

test.each([
  ['no voucher', 19.9, 3, undefined, 59.7, 0, 64.7],
  ['a percentage, rounded before it is taken off', 76.49, 3, percent(5), 229.47, 11.47, 223],
  ['half a fils, which goes up', 10.05, 1, percent(10), 10.05, 1.01, 14.04],
  ['a percentage with a maximum', 100, 1, percent(50, { max_discount_amount: 5 }), 100, 5, 100],
  ['a maximum of 0, which is none', 100, 1, percent(50, { max_discount_amount: 0 }), 100, 50, 55],
  ['a fixed amount', 50, 1, fixed(20), 50, 20, 35],
  ['more than the subtotal, which leaves the shipping', 50, 1, fixed(150), 50, 50, 5],
  ['exactly the minimum order', 19.9, 3, fixed(20, { minimum_order_amount: 59.7 }), 59.7, 20, 44.7],
])('a bill adds up with %s', (_case, price, qty, voucher, subtotal, discount, total) => {
  expect(totalsOf([{ price, qty }], shippingOptions[0], voucher)).toEqual({ subtotal, voucher, discount, total });
});

test('a voucher under its minimum order is taken off', () => {
  const totals = totalsOf([{ price: 49.99, qty: 1 }], shippingOptions[1], fixed(20, { minimum_order_amount: 50 }));
  expect(totals).toEqual({ subtotal: 49.99, voucher: undefined, discount: 0, total: 64.99 });
});
