import type { IconName } from '#/ui/IconButton';
import type { PromoCode } from './vouchers';

export interface PaymentMethod {
  method: 'card' | 'gpay' | 'paypal' | 'cash on delivery';
  label: string;
  icon: IconName;
  /** Recorded with a shop order, before its amount. */
  message: string;
}

/** None of them takes money: the choice is only recorded with the order. */
export const paymentMethods: PaymentMethod[] = [
  {
    method: 'card',
    label: 'Visa / MasterCard',
    icon: 'card-outline',
    message: 'Proceed with Visa/MasterCard payment of',
  },
  { method: 'gpay', label: 'Google Pay', icon: 'logo-google', message: 'Proceed with Google Pay payment of' },
  { method: 'paypal', label: 'PayPal', icon: 'logo-paypal', message: 'Proceed with PayPal payment of' },
  {
    method: 'cash on delivery',
    label: 'Cash on Delivery',
    icon: 'cash-outline',
    message: 'Cash on Delivery selected. Amount:',
  },
];

/** What the payment screen is opened with. */
export interface PaymentParams {
  total: string | number;
  email: string;
  mobile: string;
  selectedAddress: string;
  /** An empty list where none was applied. */
  voucherlist?: PromoCode | [];
  deliveryfee: number;
  subtotal?: number;
}
