/*
 * Makes the opening billing records from the campaigns, so that transactions and spend agree. Each
 * owner first gets a prepaid account ending at 20,000; four named accounts are then changed or
 * replaced, which is why those steps come after the map is built.
 */
import { DAY } from '../core/time';
import { newId, type World } from '../core/world';
import { type Billing, type Campaign, CURRENCY } from './model';

const row = (type: string, amountMinor: number, at: number) => ({
  _id: newId(),
  type,
  amountMinor,
  currency: CURRENCY,
  createdAt: new Date(at).toISOString(),
});

const TOP_UP = 25_000;

/** What the campaigns spent day by day, with the top-ups that it took to end at this balance. */
function prepaid(campaigns: Campaign[], balanceMinor: number): Billing {
  const spent = new Map<string, number>();
  for (const { dayKey, spendMinor } of campaigns.flatMap(({ days }) => days))
    spent.set(dayKey, (spent.get(dayKey) ?? 0) + spendMinor);
  const transactions = [];
  // The walk goes backwards from the final balance: `before` is what the account held before the
  // days already handled. With 20,000 left and 8,000 spent on the last day it is 28,000, so a
  // top-up of 25,000 is placed earlier that day and 3,000 carries on to the day before.
  let before = balanceMinor;
  let at = Date.now();
  for (const dayKey of [...spent.keys()].sort().reverse()) {
    at = Math.min(Date.now(), Date.parse(dayKey) + 0.75 * DAY);
    transactions.push(row('SPEND', -spent.get(dayKey)!, at));
    before += spent.get(dayKey)!;
    if (before <= TOP_UP) continue;
    transactions.push(row('FUND', TOP_UP, at - 0.4 * DAY));
    before -= TOP_UP;
  }
  // The remainder becomes the first top-up, so all rows add up to the balance.
  if (before) transactions.push(row('FUND', before, at - DAY));
  return { balanceMinor, transactions };
}

export function seedBilling(world: World, campaigns: Campaign[]) {
  const idOf = (name: string) => world.findByLogin(`${name}@plendi.example`)!._id;
  const of = (userId: string) => campaigns.filter(({ owner }) => owner === userId);
  const billing = new Map(campaigns.map(({ owner }) => [owner, prepaid(of(owner), 20_000)]));
  const [layla, dune, karak, camille] = ['layla', 'dune', 'karak', 'camille'].map(idOf);

  billing.set(layla, { ...prepaid(of(layla), 7500), paymentMethod: { brand: 'Visa', last4: '4242' } });
  billing.get(karak)!.paymentMethod = { brand: 'MasterCard' };
  billing.set(camille, {
    ...prepaid(of(camille), 0),
    holdReason: 'Your last card payment failed. Add funds to advertise again.',
  });
  const billingThresholdMinor = 10_000;
  const spent = of(dune).reduce((sum, { metrics }) => sum + metrics.spendMinor, 0);
  billing.set(dune, {
    balanceMinor: 0,
    postpaid: { billingThresholdMinor, unbilledSpendMinor: spent % billingThresholdMinor },
    paymentMethod: { brand: 'MasterCard', last4: '4444' },
    transactions: Array.from({ length: Math.floor(spent / billingThresholdMinor) }, (_, index) =>
      row('PAYMENT', billingThresholdMinor, Date.now() - (3 + index * 5) * DAY),
    ),
  });
  return billing;
}
