import {
  endConnection,
  ErrorCode,
  fetchProducts,
  finishTransaction,
  getAvailablePurchases,
  getPendingTransactionsIOS,
  initConnection,
  type Purchase,
  purchaseUpdatedListener,
  requestPurchase,
} from 'expo-iap';
import { Platform } from 'react-native';

export interface StoreProduct {
  id: string;
  title: string;
  /** In the user's currency, as the store writes it. */
  price: string;
}

export interface StorePurchase {
  productId: string;
  purchaseToken: string | null;
  transactionId: string | null;
  /** Tells the store that it has been delivered, and may be bought again. */
  finish: () => Promise<void>;
}

const purchaseOf = (purchase: Purchase): StorePurchase => ({
  productId: purchase.productId,
  purchaseToken: purchase.purchaseToken || null,
  transactionId: purchase.transactionId || purchase.id || null,
  finish: () => finishTransaction({ purchase, isConsumable: true }),
});

/** Google also reports a purchase whose payment is still to come, and reports it again once it is paid. */
const isPaid = ({ purchaseState }: Purchase) => purchaseState !== 'pending';

const apple = Platform.OS === 'ios';

/** The phone's store, for products that are used up. */
export const billing = {
  store: (apple ? 'apple' : 'google') as 'apple' | 'google',

  open: () => initConnection(),
  close: async () => void (await endConnection()),

  /** Hears what is bought from now on. Gives back the way to stop. */
  onPurchase(listener: (purchase: StorePurchase) => void) {
    const subscription = purchaseUpdatedListener((purchase) => isPaid(purchase) && listener(purchaseOf(purchase)));
    return () => subscription.remove();
  },

  // What the App Store calls available leaves consumables out.
  unfinished: async () =>
    (await (apple ? getPendingTransactionsIOS() : getAvailablePurchases())).filter(isPaid).map(purchaseOf),

  /** Those of the ids that the store knows. */
  async products(skus: string[]): Promise<StoreProduct[]> {
    const products = (await fetchProducts({ skus, type: 'in-app' })) ?? [];
    return products.map(({ id, title, displayPrice }) => ({ id, title, price: displayPrice ?? '' }));
  },

  /**
   * Opens the store's own sheet; what is bought there comes to `onPurchase`. Closing it is no failure, nor is a child's
   * purchase that waits for a parent.
   */
  async request(sku: string) {
    await requestPurchase({ type: 'in-app', request: { apple: { sku }, google: { skus: [sku] } } }).catch((error) => {
      if (![ErrorCode.UserCancelled, ErrorCode.DeferredPayment].includes(error?.code)) throw error;
    });
  },
};
