import type { Intent } from '../core/payments';
import { newId, roomState, type World } from '../core/world';
import { advertising } from './campaigns';
import { type Billing, CURRENCY, dayKey } from './model';
import { seedBilling } from './seedBilling';

export const accounts = roomState((world) => ({
  billing: seedBilling(world, advertising(world).campaigns),
  /** Top-ups that were begun and are not yet booked. */
  topUps: new Set<Intent>(),
  providerAvailable: true,
}));

function book(billing: Billing, type: string, amountMinor: number) {
  billing.balanceMinor += amountMinor;
  billing.transactions.unshift({
    _id: newId(),
    type,
    amountMinor,
    currency: CURRENCY,
    createdAt: new Date().toISOString(),
  });
}

/** Stops or restarts a prepaid advertiser's campaigns as the money runs out or comes in. */
function hold(world: World, userId: string, held: boolean) {
  for (const campaign of advertising(world).campaigns) {
    if (campaign.owner !== userId || campaign.status !== (held ? 'ACTIVE' : 'BILLING_HOLD')) continue;
    campaign.status = held ? 'BILLING_HOLD' : 'ACTIVE';
    campaign.statusReason = held ? 'Your balance has run out.' : undefined;
  }
}

/** Somebody's account. Paid top-ups are booked on the way, once: the provider reports them whether the app does or not. */
export function billingOf(world: World, userId: string) {
  const { billing, topUps } = accounts(world);
  const account = billing.get(userId) ?? { balanceMinor: 0, transactions: [] };
  billing.set(userId, account);
  for (const intent of topUps) {
    if (intent.userId !== userId || intent.status !== 'succeeded') continue;
    topUps.delete(intent);
    book(account, 'FUND', intent.charge!.amountMinor);
    account.holdReason = undefined;
    hold(world, userId, false);
  }
  return account;
}

/** Takes what an ad has just cost. A day's spend is one transaction. */
export function spend(world: World, userId: string, amountMinor: number) {
  const account = billingOf(world, userId);
  if (account.postpaid) {
    account.postpaid.unbilledSpendMinor += amountMinor;
    return;
  }
  const [last] = account.transactions;
  if (last?.type === 'SPEND' && last.createdAt.startsWith(dayKey())) {
    last.amountMinor -= amountMinor;
    account.balanceMinor -= amountMinor;
  } else book(account, 'SPEND', -amountMinor);
  if (account.balanceMinor <= 0) hold(world, userId, true);
}
