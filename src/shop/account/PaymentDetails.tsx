import { Screen } from '#/ui/Screen';

export default function PaymentDetails() {
  return <Screen title="PaymentDetails" />;
}
