import type { ScreenProps } from '#/core/navigation/route';
import { PayScreen } from '#/shop/PayScreen';
import { foodPayments } from './foodPayments';

/** It orders the shop's cart, and knows no delivery option. */
export default function GetPaymentFoodScreen({ route }: ScreenProps<'GetPaymentFoodScreen'>) {
  return <PayScreen methods={foodPayments} params={{ ...route.params, deliveryfee: 50 }} />;
}
