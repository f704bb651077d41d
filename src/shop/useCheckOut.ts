import { useNavigation } from '@react-navigation/native';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import type { Cart, Line } from './createCart';
import { tellChanged } from './createOrdering';

/**
 * The way from a cart to its pay screen, which `pay` opens for the lines as the server holds them. Whoever has gone to
 * another screen meanwhile stays there, and hears nothing of it.
 */
export function useCheckOut<L extends Line>(cart: Cart<L>, pay: (lines: L[]) => void) {
  const navigation = useNavigation();
  return useAction(
    async () => {
      const lines = await cart.settledLines();
      if (navigation.isFocused()) pay(lines);
    },
    (error) => {
      if (!navigation.isFocused()) return;
      // Without an answer to the last change nobody knows.
      if (error instanceof HttpError && !error.status) alert('Error', CHECK_CONNECTION);
      else tellChanged();
    },
  );
}
