import { storage } from '#/core/storage';

export function keepTotals(discountAmount: number, finalTotal: number) {
  void storage.set('checkout_totals', JSON.stringify({ discountAmount, finalTotal }));
}
