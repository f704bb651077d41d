import { logFailure } from '#/core/net/errors';
import { storage } from '#/core/storage';

export function keepTotals(discountAmount: number, finalTotal: number) {
  storage
    .set('checkout_totals', JSON.stringify({ discountAmount, finalTotal }))
    .catch((error) => logFailure('Failed to keep the totals', error));
}
