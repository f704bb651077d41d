import { paymentsWith } from '#/platform/payments';
import { STRIPE_PUBLISHABLE_KEY } from './config';

/** The payment provider's card sheet and Google Pay. */
export const payments = paymentsWith(STRIPE_PUBLISHABLE_KEY);
