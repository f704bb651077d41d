import type { PropsWithChildren } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useCovered } from './useCovered';

/** An iPhone keeps open modals in front of every screen, so this lies in front of both, for as long as its own screen does. */
export function AboveModals({ children }: PropsWithChildren) {
  if (useCovered()) return null;
  return (
    <FullWindowOverlay>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </FullWindowOverlay>
  );
}
