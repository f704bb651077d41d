import { type PropsWithChildren, useEffect } from 'react';
import { Keyboard } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';
import { useCovered } from './useCovered';

/** An iPhone keeps open modals in front of every screen, so this lies in front of both, for as long as its own screen does. */
export const AboveModals = ({ children }: PropsWithChildren) =>
  useCovered() ? null : <WholeWindow>{children}</WholeWindow>;

function WholeWindow({ children }: PropsWithChildren) {
  // It belongs to a field in one of those modals, and lies over everything.
  useEffect(() => Keyboard.dismiss(), []);
  return (
    <FullWindowOverlay>
      <SafeAreaProvider>{children}</SafeAreaProvider>
    </FullWindowOverlay>
  );
}
