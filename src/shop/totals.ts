import { roundToFils } from './money';
import { type PromoCode, voucherAmount, voucherHolds } from './vouchers';

export interface DeliveryOption {
  id: number;
  type: string;
  cost: number;
  duration: string;
}

export const shippingOptions: DeliveryOption[] = [
  { id: 1, type: 'Standard', cost: 5, duration: '3-5 days' },
  { id: 2, type: 'Express', cost: 15, duration: '1-2 days' },
];

export const foodshippingOptions: DeliveryOption[] = [
  { id: 0, type: 'free delivery', cost: 0, duration: '25-40 mins' },
  { id: 1, type: 'Standard', cost: 7, duration: '25-40 mins' },
  { id: 2, type: 'Priority', cost: 10, duration: '20-30 mins' },
];

interface Priced {
  price: number;
  qty: number;
}

export const lineTotal = ({ price, qty }: Priced) => roundToFils(price * qty);

export const subtotalOf = (lines: Priced[]) => roundToFils(lines.reduce((sum, line) => sum + lineTotal(line), 0));

/** The rows of a bill, which add up to the fils. `voucher` is the chosen one, as long as it holds for these lines. */
export function totalsOf(lines: Priced[], option: DeliveryOption, chosen?: PromoCode) {
  const subtotal = subtotalOf(lines);
  const voucher = chosen && voucherHolds(chosen, subtotal) ? chosen : undefined;
  const discount = voucher ? voucherAmount(voucher, subtotal) : 0;
  return { subtotal, voucher, discount, total: roundToFils(subtotal - discount + option.cost) };
}
