/*
 * Shows an advertiser's account and takes top-ups and cards for it. A top-up begins as an intent
 * put into topUps; billingOf books it once it has succeeded, on whichever call comes next. For
 * that reason the routes read balances through billingOf and don't add money themselves.
 */
import * as v from 'valibot';
import { id, integer, optional, text, withInput } from '../core/input';
import { createIntent, findIntent, findSavedCard } from '../core/payments';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import type { World } from '../core/world';
import { accounts, billingOf } from './billing';
import { campaignsOf } from './campaigns';
import { CURRENCY, LARGEST_AMOUNT, SMALLEST_BUDGET } from './model';

function needProvider(world: World) {
  if (!accounts(world).providerAvailable) refuse(503, 'Card payments are not configured on this server.');
}

export const routes: Routes = asMyself({
  'GET /apis/ads/v2/billing': ({ world, me }) => {
    // Has to come before the answer is built, since booking a paid top-up also lifts the hold.
    const { balanceMinor, paymentMethod, postpaid, holdReason } = billingOf(world, me._id);
    // Summed from the campaigns' metrics, not from the transactions, so archived campaigns have to
    // stay in the list to be counted.
    const spent = campaignsOf(world)
      .filter((campaign) => campaign.owner === me._id)
      .reduce((sum, campaign) => sum + campaign.metrics.spendMinor, 0);
    return {
      billingModel: postpaid ? 'POSTPAID' : 'PREPAID',
      balanceMinor,
      ...(postpaid ?? { unbilledSpendMinor: 0, billingThresholdMinor: 0 }),
      lifetimeSpentMinor: spent,
      currency: CURRENCY,
      accountStatus: holdReason ? 'BILLING_HOLD' : 'ACTIVE',
      statusReason: holdReason,
      paymentMethod,
      providerAvailable: accounts(world).providerAvailable,
    };
  },

  'GET /apis/ads/v2/billing/transactions': ({ world, me, query }) => ({
    transactions: pageOf(billingOf(world, me._id).transactions, query, 50).rows,
  }),

  'POST /apis/ads/v2/billing/payment-intent': withInput(
    {
      amountMinor: v.pipe(
        integer(SMALLEST_BUDGET, Infinity, 'Add at least AED 5.00'),
        v.maxValue(LARGEST_AMOUNT, 'That is more than a card can pay at once'),
      ),
    },
    ({ world, me, input: { amountMinor } }) => {
      needProvider(world);
      const intent = createIntent(world, me._id, { amountMinor, currency: CURRENCY });
      // billingOf looks for payments only in this set; left out of it, a paid intent would not
      // reach the balance.
      accounts(world).topUps.add(intent);
      return { paymentIntentId: intent.id, clientSecret: intent.clientSecret };
    },
  ),

  'POST /apis/ads/v2/billing/confirm': withInput({ paymentIntentId: id }, ({ world, me, input }) => {
    const intent = findIntent(world, me._id, input.paymentIntentId);
    if (!intent?.charge) return refuse(404, 'This payment does not exist');
    if (intent.status !== 'succeeded') refuse(409, 'This payment has not been made');
    // Reading the account does the booking and takes the intent out of topUps, so confirming twice
    // credits it once.
    return { balanceMinor: billingOf(world, me._id).balanceMinor };
  }),

  'POST /apis/ads/v2/billing/setup': ({ world, me }) => {
    needProvider(world);
    // Made without an amount and not added to topUps, so saving a card leaves the balance alone.
    return { clientSecret: createIntent(world, me._id).clientSecret };
  },

  'POST /apis/ads/v2/billing/payment-method': withInput(
    v.message(
      v.object({ paymentMethodId: id, cardBrand: text(), cardLast4: optional(v.pipe(v.string(), v.regex(/^\d{4}$/))) }),
      'That card can’t be saved',
    ),
    ({ world, me, input }) => {
      const card = findSavedCard(world, me._id, input.paymentMethodId) ?? refuse(404, 'That card can’t be saved');
      // The digits are kept only where the app was told them.
      billingOf(world, me._id).paymentMethod = { brand: card.brand, last4: input.cardLast4 && card.last4 };
      return { success: true };
    },
  ),
});
