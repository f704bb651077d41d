import { Modal as BrowserModal, type ModalProps } from 'react-native';
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';

/** As on the phone, a list in a modal scrolls by itself, also when the modal was opened from a row of another list. */
export const Modal = (props: ModalProps) => (
  <VirtualizedListContextResetter>
    <BrowserModal {...props} />
  </VirtualizedListContextResetter>
);
