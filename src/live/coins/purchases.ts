import * as v from 'valibot';
import { HttpError, isGood, refuses, WEB_PAGE } from '#/core/net/http';
import { currentUserId } from '#/core/session/storedUser';
import { billing, type StorePurchase } from '#/platform/billing';
import { CoinCredit, fetchPackages, verifyPurchase } from './coinsApi';

export interface CoinPackage {
  packageId: string;
  sku: string;
  coins: number;
  price: string;
  title: string;
}

/** After "signed-out" and "unverifiable" the purchase stays unfinished at the store, for the next time. */
export type CoinRedemption = 'credited' | 'refused' | 'signed-out' | 'unverifiable';

/** Only these say for certain that a purchase is worth nothing: a 403, for one, is about the user. */
const REFUSALS = [400, 410, 422];

let onCredited: ((credit: CoinCredit) => void) | undefined;
let stopListening: (() => void) | undefined;
/** Being verified, or done with: the store may report a purchase both as new and as unfinished. */
const redemptions = new Map<string | null, { productId: string; outcome: Promise<CoinRedemption> }>();

export function setCoinsCreditedHandler(handler?: typeof onCredited) {
  onCredited = handler;
}

async function redeem(purchase: StorePurchase): Promise<CoinRedemption> {
  const userId = await currentUserId();
  if (!userId) return 'signed-out';
  const { status = 0, data } = await verifyPurchase(userId, purchase).catch((error) =>
    error instanceof HttpError ? error : { status: 0, data: undefined },
  );
  // A gateway or a hotel's network may have answered in the server's place, with a page or with nothing.
  if (data === WEB_PAGE || (status !== 409 && !Object.keys(data ?? {}).length)) return 'unverifiable';
  // A refusal with a good status isn't certain enough to give a paid purchase up.
  const credited = status === 409 || (isGood(status) && status !== 202 && !refuses(data));
  if (!credited && !REFUSALS.includes(status)) return 'unverifiable';
  await purchase.finish();
  if (credited) onCredited?.(v.parse(CoinCredit, data));
  return credited ? 'credited' : 'refused';
}

/** Has the server verify a purchase, and finishes it at the store only then. */
export function redeemPurchase(purchase: StorePurchase) {
  const { productId, purchaseToken, transactionId } = purchase;
  const key = transactionId ?? purchaseToken;
  const redemption =
    redemptions.get(key)?.outcome ??
    redeem(purchase)
      .catch((): CoinRedemption => 'unverifiable')
      .then((outcome) => {
        if (!key || outcome === 'signed-out' || outcome === 'unverifiable') redemptions.delete(key);
        // Some iPhones go on listing what is finished: it brings nothing more, nor does it stand for the next purchase.
        else redemptions.set(key, { productId, outcome: Promise.resolve('refused') });
        return outcome;
      });
  redemptions.set(key, { productId, outcome: redemption });
  return redemption;
}

const unfinished = () => billing.unfinished().catch(() => []);

async function drainPending() {
  for (const purchase of await unfinished()) await redeemPurchase(purchase);
}

/**
 * Opens the store, also after the phone has dropped it. False when there is none. What is left from earlier is redeemed
 * behind it: nobody waits for that.
 */
export async function startBilling() {
  if (!(await billing.open().catch(() => false))) return false;
  stopListening ??= billing.onPurchase(redeemPurchase);
  void drainPending();
  return true;
}

export async function stopBilling() {
  if (!stopListening) return;
  stopListening();
  stopListening = undefined;
  await billing.close().catch(() => undefined);
}

/** The server's packages that this phone's store sells, in the server's order. */
export async function loadCoinProducts() {
  const answer = await fetchPackages();
  const packages = answer.products
    .map((one) => ({ packageId: one._id, coins: one.coins, sku: one[`${billing.store}ProductId`] }))
    .filter(({ sku }) => sku);
  const known = packages.length ? await billing.products(packages.map(({ sku }) => sku)).catch(() => undefined) : [];
  const products = packages.flatMap((one): CoinPackage[] => {
    const product = known?.find(({ id }) => id === one.sku);
    return product ? [{ ...one, price: product.price, title: product.title || `${one.coins} coins` }] : [];
  });
  return { products, billing: answer.billing, storeUnavailable: !known };
}

/**
 * Ends when the store has taken the request; the coins come through the credited handler. Whoever has paid for the package
 * and not yet got its coins gets those, and isn't charged again.
 */
export async function buyCoins(sku: string) {
  if (!sku) throw new Error('That package cannot be bought here yet');
  // Nothing shows while a purchase is verified. A press meanwhile means that one, which the store may soon list no longer.
  const known = Array.from(redemptions.values()).filter(({ productId }) => productId === sku);
  if ((await Promise.all(known.map(({ outcome }) => outcome))).includes('credited')) return;
  await startBilling();
  const paid = (await unfinished()).filter(({ productId }) => productId === sku);
  const outcomes = await Promise.all(paid.map(redeemPurchase));
  if (outcomes.includes('credited')) return;
  if (outcomes.some((outcome) => outcome !== 'refused'))
    throw new Error('You have already paid for these coins. They will be added soon.');
  await billing.request(sku);
}
