import type { AdPackage } from './records';

/** Halves go up, also those that binary fractions miss by a hair. */
const whole = (amount: number) => Math.round(Number(amount.toFixed(6)));

/** What a package costs, in hundredths of its currency: the total has 5 % on top. Nothing chosen costs nothing. */
export function costOf(chosen?: Pick<AdPackage, 'price' | 'discount' | 'currency'>) {
  const net = chosen ? chosen.price - chosen.discount : 0;
  return { subtotal: whole(net * 100), total: whole(net * 105), currency: (chosen?.currency || 'USD').toUpperCase() };
}

export const twoDecimals = (hundredths: number) => (hundredths / 100).toFixed(2);
