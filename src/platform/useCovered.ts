import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Another screen, such as a call, lies over the one that this is drawn in. Outside the screens: never. */
export function useCovered() {
  const navigation = use(NavigationContext);
  const subscribe = (tell: () => void) => {
    const stops = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() === false);
}
