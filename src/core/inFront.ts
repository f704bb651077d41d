import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function onAppState(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}

/** The app is in use: nothing of the system lies over it. */
export const useAppActive = () => useSyncExternalStore(onAppState, () => AppState.currentState === 'active');

/** As `useAppActive`, but also under a prompt or the control centre of iOS. */
export const useAppVisible = () => useSyncExternalStore(onAppState, () => AppState.currentState !== 'background');

/** Neither another screen, such as a call, nor another app lies over this screen. */
export function useInFront() {
  const active = useAppActive();
  return useIsFocused() && active;
}
