import * as v from 'valibot';
import { id, integer, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { newId } from '../core/world';
import { advertising, billingOf, campaignsOf, CURRENCY, LARGEST_AMOUNT, SMALLEST_BUDGET } from './campaigns';

export const routes: Routes = asMyself({
  'GET /apis/ads/v2/billing': ({ world, me }) => {
    const { balanceMinor, paymentMethod } = billingOf(world, me);
    const spent = campaignsOf(world)
      .filter((campaign) => campaign.owner === me._id)
      .reduce((sum, campaign) => sum + campaign.metrics.spendMinor, 0);
    return {
      billingModel: 'PREPAID',
      balanceMinor,
      unbilledSpendMinor: 0,
      billingThresholdMinor: 0,
      lifetimeSpentMinor: spent,
      currency: CURRENCY,
      accountStatus: 'ACTIVE',
      paymentMethod,
      providerAvailable: true,
    };
  },

  'GET /apis/ads/v2/billing/transactions': ({ world, me, query }) => ({
    transactions: pageOf(billingOf(world, me).transactions, query, 50).rows,
  }),

  'POST /apis/ads/v2/billing/payment-intent': withInput(
    { amountMinor: integer(SMALLEST_BUDGET, LARGEST_AMOUNT, 'Add at least AED 5.00') },
    ({ world, me, input }) => {
      const paymentIntentId = `pi_${newId()}`;
      advertising(world).payments.set(paymentIntentId, { userId: me._id, amountMinor: input.amountMinor });
      return { paymentIntentId, clientSecret: `${paymentIntentId}_secret_${newId()}` };
    },
  ),

  'POST /apis/ads/v2/billing/confirm': withInput({ paymentIntentId: id }, ({ world, me, input }) => {
    const { payments } = advertising(world);
    const payment = payments.get(input.paymentIntentId);
    if (payment?.userId !== me._id) return refuse(404, 'This payment does not exist');
    // A payment counts once, however often it is confirmed.
    const billing = billingOf(world, me);
    billing.balanceMinor += payment.amountMinor;
    if (payment.amountMinor)
      billing.transactions.unshift({
        _id: newId(),
        type: 'FUND',
        createdAt: new Date().toISOString(),
        amountMinor: payment.amountMinor,
        currency: CURRENCY,
      });
    payment.amountMinor = 0;
    return { balanceMinor: billing.balanceMinor };
  }),

  'POST /apis/ads/v2/billing/setup': () => ({ clientSecret: `seti_${newId()}_secret_${newId()}` }),

  'POST /apis/ads/v2/billing/payment-method': withInput(
    v.message(
      v.object({ paymentMethodId: id, cardBrand: text(), cardLast4: v.pipe(v.string(), v.regex(/^\d{4}$/)) }),
      'That card can’t be saved',
    ),
    ({ world, me, input }) => {
      billingOf(world, me).paymentMethod = { brand: input.cardBrand, last4: input.cardLast4 };
      return { success: true };
    },
  ),
});
