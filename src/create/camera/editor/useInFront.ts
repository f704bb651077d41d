import { useIsFocused } from '@react-navigation/native';
import { useForeground } from '#/dodovu/feed/exposure';

/** Neither another screen, such as a call, nor another app lies over this screen. */
export function useInFront() {
  const foreground = useForeground();
  return useIsFocused() && foreground;
}
