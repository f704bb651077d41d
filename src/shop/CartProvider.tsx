import { type PropsWithChildren, useEffect } from 'react';
import { HUB_ENABLED } from '#/core/navigation/home';
import { logFailure } from '#/core/net/errors';
import { onUserChange } from '#/core/session/storedUser';
import { storage } from '#/core/storage';

// Here and not with the carts: these may be left from an earlier start, and the carts' code loads only when it is needed.
onUserChange(() => {
  storage
    .remove('CART_LOCAL', 'checkout_totals', 'payment_method')
    .catch((error) => logFailure('Failed to forget the cart', error));
});

/** A cart itself is a plain module. Its provider only reads it at the start, where the hub is open. */
export function cartProviderOf(load: () => Promise<{ fetchCart: () => Promise<void> }>) {
  const readCart = () =>
    load().then(
      ({ fetchCart }) => fetchCart(),
      (error) => logFailure('Failed to load the cart', error),
    );
  return function Provider({ children }: PropsWithChildren) {
    useEffect(() => {
      if (HUB_ENABLED) void readCart();
    }, []);
    return children;
  };
}

export const CartProvider = cartProviderOf(() => import('./shopCart'));
