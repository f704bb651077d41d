/*
 * Keeps the demo vouchers and works out what each takes off an order. Seeds become records dated
 * relative to the moment they are made, and `discountOf` searches only those that are running at
 * the time of the call, so a voucher that has ended since it was chosen is refused. The records
 * hold dirhams, while subtotals and discounts are in fils.
 */
import { seedId } from '../core/people';
import { refuse } from '../core/request';
import { DAY } from '../core/time';
import { roomState, type World } from '../core/world';

/** Amounts are worked out in whole fils, a half going up. */
export const fils = (dirhams: number) => Math.round(Number((dirhams * 100).toFixed(6)));

/**
 * `fixed`, `most`, `least` and `over` only steer how the records are made; the other fields are
 * passed on as they stand.
 */
const seeds = [
  { promo_code: 'WELCOME10', message: '10% off your order, up to AED 20.', discount: 10, most: 20, icon: 'gift' },
  {
    promo_code: 'SAVE20',
    message: 'AED 20 off orders of AED 50 or more.',
    discount: 20,
    fixed: true,
    least: 50,
    icon: 'tag',
  },
  { promo_code: 'WEEKEND5', message: '5% off everything, with no limit.', discount: 5, icon: 'percent' },
  { promo_code: 'TREAT150', message: 'A treat on us: up to AED 150 off.', discount: 150, fixed: true },
  {
    promo_code: 'BIG25',
    message: '25% off large orders, up to AED 400.',
    discount: 25,
    most: 400,
    least: 1000,
    icon: 'crown',
  },
  { promo_code: 'SUMMER30', message: '30% off in the summer sale.', discount: 30, over: true, icon: 'sun' },
];

/**
 * Ids follow the position in `seeds`, so a new voucher belongs at the end. Running ones last 30
 * days and 7 more per position: WEEKEND5, at index 2, has 44 days left. The one marked `over`
 * ended 100 days ago.
 */
export const vouchers = roomState(() =>
  seeds.map(({ fixed, most, least, over, ...voucher }, index) => ({
    _id: seedId(0x200, index + 1),
    ...voucher,
    discount_type: fixed ? 'amount' : 'percentage',
    max_discount_amount: most,
    minimum_order_amount: least,
    start_date: new Date(Date.now() - (over ? 200 : 10) * DAY).toISOString(),
    end_date: new Date(Date.now() + (over ? -100 : 30 + 7 * index) * DAY).toISOString(),
  })),
);

export const runningVouchers = (world: World) =>
  vouchers(world).filter((one) => Date.parse(one.start_date) <= Date.now() && Date.now() <= Date.parse(one.end_date));

/** The fils that a voucher takes off a subtotal in fils. */
export function discountOf(world: World, voucherId: string, subtotal: number) {
  const voucher =
    runningVouchers(world).find(({ _id }) => _id === voucherId) ?? refuse(409, 'This voucher is no longer valid');
  // An order of exactly the minimum passes: SAVE20 needs 5000 fils.
  if (subtotal < fils(voucher.minimum_order_amount ?? 0)) refuse(409, 'The order is too small for this voucher');
  // Limited to the subtotal, so the goods never cost less than nothing: TREAT150 takes 9000 off
  // 9000 fils, not 15000.
  if (voucher.discount_type !== 'percentage') return Math.min(subtotal, fils(voucher.discount));
  const most = voucher.max_discount_amount ? fils(voucher.max_discount_amount) : subtotal;
  // WELCOME10 on 25000 fils: 10 percent would be 2500, but the cap of 20 dirhams makes it 2000.
  return Math.min(subtotal, most, Math.round((subtotal * voucher.discount) / 100));
}
