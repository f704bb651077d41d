import { Modal as PhoneModal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** A window of its own, and so with a safe area of its own. */
export const Modal = ({ children, ...modal }: ModalProps) => (
  <PhoneModal {...modal}>
    <SafeAreaProvider>{children}</SafeAreaProvider>
  </PhoneModal>
);
