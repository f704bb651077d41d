import * as v from 'valibot';
import { id, maybeNumber, maybeText, number, text } from '#/core/net/schemas';
import { roundToFils } from './money';

/** A food order carries it whole. */
export const PromoCode = v.looseObject({
  _id: id,
  promo_code: text,
  message: text,
  discount: number,
  discount_type: text,
  max_discount_amount: maybeNumber,
  minimum_order_amount: maybeNumber,
  start_date: text,
  end_date: text,
  icon: maybeText,
});
export type PromoCode = v.InferOutput<typeof PromoCode>;

export const isPercentage = (voucher: PromoCode) => voucher.discount_type === 'percentage';

/** Its dates are the server's to check: the phone's clock may be wrong. */
export const voucherHolds = (voucher: PromoCode, subtotal: number) => subtotal >= (voucher.minimum_order_amount ?? 0);

export function voucherAmount(voucher: PromoCode, subtotal: number) {
  const offered = isPercentage(voucher)
    ? Math.min((subtotal * voucher.discount) / 100, voucher.max_discount_amount || Infinity)
    : voucher.discount;
  return roundToFils(Math.max(0, Math.min(offered, subtotal)));
}
