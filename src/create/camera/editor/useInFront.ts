import { useIsFocused } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}

/** Neither another screen, such as a call, nor another app lies over this screen. */
export function useInFront() {
  const active = useSyncExternalStore(subscribe, () => AppState.currentState !== 'background');
  return useIsFocused() && active;
}
