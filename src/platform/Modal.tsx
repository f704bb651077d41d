import { Modal as PhoneModal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

export interface LayerProps extends ModalProps {
  /** Out of sight, with all that it holds: another screen lies over its own. Only an iPhone has to be told. */
  aside?: boolean;
}

/** A window of its own, and so with a safe area of its own. */
export const Modal = ({ children, ...modal }: LayerProps) => (
  <PhoneModal {...modal}>
    <SafeAreaProvider>{children}</SafeAreaProvider>
  </PhoneModal>
);
