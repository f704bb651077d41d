import { PlatformPay, PlatformPayButton } from '@stripe/stripe-react-native';
import { Platform } from 'react-native';
import { DrawnPayButton, type PayButtonProps } from './DrawnPayButton';

/** The button that Google demands before its sheet. On iOS the provider would draw Apple's. */
export function GooglePayButton(props: PayButtonProps) {
  if (Platform.OS !== 'android') return <DrawnPayButton {...props} />;
  const { label, ...button } = props;
  return <PlatformPayButton type={PlatformPay.ButtonType.Pay} accessibilityLabel={label} {...button} />;
}
