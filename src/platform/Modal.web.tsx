import { Modal as BrowserModal, type ModalProps } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { VirtualizedListContextResetter } from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListContext';
import { useBrowserBack } from './useBrowserBack';
import { useCovered } from './useCovered';

/**
 * As on the phone: a list in a modal scrolls by itself, also when the modal was opened from a row of another list, and a
 * modal is out of sight, with all that it holds, while another screen lies over its own.
 */
export function Modal({ children, ...props }: ModalProps) {
  useBrowserBack(props.visible ?? true, props.onRequestClose as () => void);
  const covered = useCovered();
  // It would only fade out once its screen is back.
  if (covered && props.visible === false) return null;
  const hide = (content: unknown) =>
    void (content as HTMLElement | null)?.closest('body > div')?.toggleAttribute('hidden', covered);
  return (
    <VirtualizedListContextResetter>
      <BrowserModal {...props} ref={hide} onRequestClose={covered ? undefined : props.onRequestClose}>
        <SafeAreaProvider>{children}</SafeAreaProvider>
      </BrowserModal>
    </VirtualizedListContextResetter>
  );
}
