import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { newId } from '../core/world';
import { advertising, billingOf, campaignsOf, CURRENCY, SMALLEST_BUDGET } from './campaigns';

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

  'POST /apis/ads/v2/billing/payment-intent': ({ world, me, body }) => {
    if (!Number.isInteger(body.amountMinor) || body.amountMinor < SMALLEST_BUDGET) refuse(400, 'Add at least AED 5.00');
    const paymentIntentId = `pi_${newId()}`;
    advertising(world).payments.set(paymentIntentId, { userId: me._id, amountMinor: body.amountMinor });
    return { paymentIntentId, clientSecret: `${paymentIntentId}_secret_${newId()}` };
  },

  'POST /apis/ads/v2/billing/confirm': ({ world, me, body }) => {
    const { payments } = advertising(world);
    const payment = payments.get(body.paymentIntentId);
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
  },

  'POST /apis/ads/v2/billing/setup': () => ({ clientSecret: `seti_${newId()}_secret_${newId()}` }),

  'POST /apis/ads/v2/billing/payment-method': ({ world, me, body }) => {
    if (!body.paymentMethodId || !/^\d{4}$/.test(body.cardLast4)) refuse(400, 'That card can’t be saved');
    billingOf(world, me).paymentMethod = { brand: String(body.cardBrand ?? ''), last4: body.cardLast4 };
    return { success: true };
  },
});
