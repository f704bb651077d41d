/*
 * Offers the shop's payment methods for food orders, leaving out `paypal`.
 */
import { paymentMethods } from '#/shop/payments';

export const foodPayments = paymentMethods.filter(({ method }) => method !== 'paypal');
