import { BackHandler } from 'react-native';

/** The phone's own back control calls `undo` and leaves no screen, until the returned function is called. */
export function takeBackControl(undo: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => (undo(), true));
  return () => subscription.remove();
}
