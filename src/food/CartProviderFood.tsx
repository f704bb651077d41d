import { type PropsWithChildren, useEffect } from 'react';
import { HUB_ENABLED } from '#/core/navigation/home';
import { logFailure } from '#/core/net/errors';

const loadCart = () =>
  import('./foodCart').then(
    ({ fetchCart }) => fetchCart(),
    (error) => logFailure('Failed to load the food cart', error),
  );

/** The cart itself is a plain module, `foodCart`. This only reads it at the start, where the hub is open. */
export function CartProviderFood({ children }: PropsWithChildren) {
  useEffect(() => {
    if (HUB_ENABLED) void loadCart();
  }, []);
  return children;
}
