import type { billing as phone, StoreProduct, StorePurchase } from './billing';
import { device } from './device';

type Sold = Omit<StorePurchase, 'finish'>;

const server = globalThis.plendiSettings?.USE_LOCAL_SERVER ? globalThis.plendiSettings.LOCAL_SERVER : undefined;
const listeners = new Set<(purchase: StorePurchase) => void>();

async function ask<Answer>(path: string, body: object = {}): Promise<Answer> {
  const answer = await fetch(`${server}/test/store/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ ...body, device: await device.id() }),
    // The browser's own words for it ("Failed to fetch") aren't for users.
  }).catch(() => Promise.reject(new Error()));
  const data = await answer.json();
  if (!answer.ok) throw new Error(data.message);
  return data;
}

const purchaseOf = (sold: Sold): StorePurchase => ({
  ...sold,
  finish: () => ask('finish', { purchaseToken: sold.purchaseToken }),
});

/** A browser has no store. The local server plays one, and keeps the purchases of each device. */
export const billing: typeof phone = {
  store: 'google',
  open: async () => !!server && (await ask<{ available: boolean }>('open')).available,
  close: async () => undefined,
  onPurchase(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  unfinished: async () => (await ask<{ purchases: Sold[] }>('unfinished')).purchases.map(purchaseOf),
  products: async (skus) =>
    (await ask<{ products: StoreProduct[] }>('products')).products.filter(({ id }) => skus.includes(id)),
  async request(sku) {
    const { purchase } = await ask<{ purchase?: Sold }>('buy', { sku });
    if (purchase) listeners.forEach((listener) => listener(purchaseOf(purchase)));
  },
};
