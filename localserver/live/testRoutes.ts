import * as v from 'valibot';
import { id, secret, withInput } from '../core/input';
import { type Call, type OpenRoutes, refuse } from '../core/request';
import { deviceField, deviceIdOf } from '../core/testControls';
import { outcomes, packages, sell, store } from './store';

function outcomeOf(call: Call & { input: { device?: string } }) {
  const said = store(call.world).outcomes;
  return said.get(deviceIdOf(call)) ?? said.get('') ?? 'bought';
}

export const openRoutes: OpenRoutes = {
  /** What a device's store does from now on. */
  'POST /test/store': withInput(
    { ...deviceField, outcome: v.picklist(outcomes) },
    (call) => void store(call.world).outcomes.set(deviceIdOf(call), call.input.outcome),
  ),

  // The browser's store makes these calls.

  'POST /test/store/open': withInput(deviceField, (call) => ({ available: outcomeOf(call) !== 'unavailable' })),

  'POST /test/store/products': withInput(deviceField, (call) => {
    if (outcomeOf(call) === 'unavailable') refuse(409, 'The store is not available on this device.');
    return {
      products: packages.map(({ productId, coins, price }) => ({ id: productId, title: `${coins} coins`, price })),
    };
  }),

  'POST /test/store/buy': withInput({ ...deviceField, sku: id }, (call) => {
    const outcome = outcomeOf(call);
    if (outcome === 'cancelled') return {};
    if (outcome !== 'bought') refuse(402, 'The store declined this payment.');
    return { purchase: sell(call.world, deviceIdOf(call), call.input.sku) };
  }),

  'POST /test/store/unfinished': withInput(deviceField, (call) => ({
    purchases: store(call.world).purchases.filter(({ device, finished }) => device === deviceIdOf(call) && !finished),
  })),

  'POST /test/store/finish': withInput({ purchaseToken: secret }, ({ world, input }) => {
    for (const one of store(world).purchases) if (one.purchaseToken === input.purchaseToken) one.finished = true;
  }),
};
