import { controls } from '../android/bridge';
import { expoModule } from '../android/modules';

let unfinished = [];
let next;

/** What the store's sheet sells when it opens next; without it the user closes the sheet. */
controls.storeSells = (purchase) => void (next = purchase);
controls.unfinishedPurchases = () => unfinished;

const store = expoModule('ExpoIap', {
  initConnection: async () => true,
  endConnection: async () => true,
  fetchProducts: async (_, skus) =>
    skus.map((id) => ({ id, platform: 'android', title: id, displayPrice: 'AED 9.99' })),
  getAvailableItems: async () => unfinished,
  async requestPurchase({ skus: [productId] }) {
    if (!next) throw Object.assign(new Error('Closed by the user'), { code: 'user-cancelled' });
    const purchase = {
      ...next,
      id: next.transactionId,
      productId,
      store: 'google',
      quantity: 1,
      purchaseState: 'purchased',
      isAutoRenewing: false,
      transactionDate: Date.now(),
    };
    next = undefined;
    unfinished.push(purchase);
    store.emit('purchase-updated', purchase);
    return [purchase];
  },
  async consumePurchaseAndroid(token) {
    unfinished = unfinished.filter(({ purchaseToken }) => purchaseToken !== token);
  },
});
