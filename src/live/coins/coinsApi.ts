import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { flag, group, id, maybe, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';
import { billing, type StorePurchase } from '#/platform/billing';

const WalletUser = v.object({ name: text, coins: number, referralCode: text });

export async function fetchWalletUser(userid?: string) {
  const { data } = await apiClient.get('/apis/live/list-Depost', { params: { userid } });
  return v.parse(group({ userdata: maybe(WalletUser) }), data).userdata ?? null;
}

const Packages = group({
  products: rowsOf(v.object({ _id: id, coins: number, googleProductId: text, appleProductId: text })),
  billing: group({ google: flag, apple: flag }),
});

export async function fetchPackages() {
  const { data } = await apiClient.get('/apis/monetisation/iap/products', { params: { platform: billing.store } });
  return v.parse(Packages, data);
}

export const CoinCredit = group({ coinsAdded: maybeNumber, coins: maybeNumber });
export type CoinCredit = v.InferOutput<typeof CoinCredit>;

export const verifyPurchase = (userId: string, { productId, purchaseToken, transactionId }: StorePurchase) =>
  apiClient.post('/apis/monetisation/iap/verify', {
    userId,
    platform: billing.store,
    productId,
    purchaseToken,
    transactionId,
  });
