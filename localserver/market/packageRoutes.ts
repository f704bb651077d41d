/*
 * Sells packages for ads, in a fixed order of calls: choose a package for an ad, open a payment,
 * pay, then report it. Choosing stores an order, and the payment call takes the caller's latest
 * one. The ad gets its package when the intent is paid, not when the app reports it.
 */
import { id, integer, requiredText, withInput } from '../core/input';
import { createIntent, type Intent } from '../core/payments';
import { seedId } from '../core/people';
import { asMyself, refuse, type Routes } from '../core/request';
import { roomState } from '../core/world';
import { type Ad, ownAd } from './ads';

/**
 * Ids follow from the position in the list, so inserting or moving an offer changes the ids after
 * it.
 */
const packages = [
  { name: 'Free', description: 'Your ad stays online for 30 days.', price: 0, discount: 0 },
  { name: 'Standard', description: 'Online for 60 days, and above the free ads.', price: 10, discount: 2 },
  { name: 'Featured', description: 'At the top of its category for 7 days.', price: 49, discount: 0 },
  {
    name: 'Premium',
    description: 'At the top of its category and of searches for 30 days.',
    price: 149,
    discount: 29.5,
  },
].map((offer, index) => ({ _id: seedId(0x138, index + 1), currency: 'AED', ...offer }));

/**
 * Holds the ad itself, not a copy, so that booking changes the ad in the store.
 */
interface Order {
  userId: string;
  ad: Ad;
  offer: (typeof packages)[number];
  intents: Intent[];
}

/** The packages that were chosen for ads, the newest last. */
const orders = roomState((): Order[] => []);

/**
 * In hundredths of the currency, with five percent on top: (10 - 2) * 105 = 840. Premium gives
 * 12547.5, hence the rounding.
 */
const totalOf = ({ offer }: Order) => Math.round((offer.price - offer.discount) * 105);

export const routes: Routes = asMyself(
  {
    'GET /apis/package/list': () => ({ success: true, data: packages }),

    // The price is the server's own, whatever `details` says.
    'POST /apis/property/update-payment-package/:id/package': withInput(
      { packageid: id },
      ({ world, me, params, input }) => {
        const ad = ownAd(world, me, params.id);
        const offer = packages.find(({ _id }) => _id === input.packageid) ?? refuse(404, 'No such package');
        // Choosing again adds an order and leaves the older ones, whose payments still count
        // below.
        orders(world).push({ userId: me._id, ad, offer, intents: [] });
        return { success: true };
      },
    ),

    // It names neither ad nor package: they are those that were assigned last.
    'POST /apis/live/createPayment': withInput(
      { amount: integer(1, 100_000_000), currency: requiredText() },
      ({ world, me, input }) => {
        const order =
          orders(world).findLast(({ userId }) => userId === me._id) ?? refuse(409, 'Please select a package');
        const { currency } = order.offer;
        // The currency must arrive in lower case. The free package totals 0, which the minimum
        // amount of 1 already rules out.
        if (input.amount !== totalOf(order) || input.currency !== currency.toLowerCase())
          refuse(400, 'This is not the price of the package');
        const intent = createIntent(world, me._id, { amountMinor: input.amount, currency });
        intent.onPaid = () => (order.ad.packageid = order.offer._id);
        // Kept so that the report can look up the status later.
        order.intents.push(intent);
        return { clientSecret: intent.clientSecret };
      },
    ),

    // The provider's word has booked it already; the app's only gets an answer.
    'POST /apis/live/add-transaction-buyandsellpayment': withInput({ id, packageid: id }, ({ world, me, input }) => {
      const ad = ownAd(world, me, input.id);
      // Looks through all orders, not just the latest, and compares the ad by identity.
      const paid = orders(world).some(
        (order) =>
          order.ad === ad &&
          order.offer._id === input.packageid &&
          order.intents.some(({ status }) => status === 'succeeded'),
      );
      if (!paid) refuse(402, 'This package has not been paid');
      return { success: true };
    }),
  },
  'userid',
);
