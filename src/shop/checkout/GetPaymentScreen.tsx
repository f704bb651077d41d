import type { ScreenProps } from '#/core/navigation/route';
import { paymentMethods } from '../payments';
import { PayScreen } from '../PayScreen';

export default function GetPaymentScreen({ route }: ScreenProps<'GetPaymentScreen'>) {
  return <PayScreen methods={paymentMethods} params={route.params} />;
}
