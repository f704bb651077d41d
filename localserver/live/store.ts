// The store's side of a purchase. The app buys there, and the server asks there whether a purchase is real.
import { seedId } from '../core/people';
import { newId, roomState, type World } from '../core/world';

const prices = { 100: '3.99', 550: '18.99', 1200: '36.99', 2500: '74.99', 6500: '184.99', 14_000: '369.99' };

export const packages = Object.entries(prices).map(([coins, price], index) => ({
  _id: seedId(0x72, index + 1),
  coins: Number(coins),
  productId: `coins_${coins}`,
  price: `AED ${price}`,
}));

export interface Purchase {
  device: string;
  productId: string;
  purchaseToken: string;
  transactionId: string;
  /** Who got its coins. */
  creditedTo?: string;
  finished?: boolean;
}

export const outcomes = ['bought', 'cancelled', 'refused', 'unavailable'] as const;

export const store = roomState(() => ({
  purchases: [] as Purchase[],
  /** What a test has said of a device's store, or under "" of every one. Otherwise it sells. */
  outcomes: new Map<string, (typeof outcomes)[number]>(),
}));

export function sell(world: World, device: string, productId: string) {
  const purchase: Purchase = { device, productId, purchaseToken: newId(), transactionId: `GPA.${newId()}` };
  store(world).purchases.push(purchase);
  return purchase;
}
