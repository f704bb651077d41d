import { Modal as BrowserModal, type ModalProps } from 'react-native';
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';
import { useBrowserBack } from './useBrowserBack';

/** As on the phone, a list in a modal scrolls by itself, also when the modal was opened from a row of another list. */
export function Modal(props: ModalProps) {
  useBrowserBack(props.visible ?? true, props.onRequestClose as () => void);
  return (
    <VirtualizedListContextResetter>
      <BrowserModal {...props} />
    </VirtualizedListContextResetter>
  );
}
