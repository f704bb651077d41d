import type { RefObject } from 'react';
import { Keyboard, type TextInput } from 'react-native';

/** Brings up the keyboard for a field around which something is still opening or closing. Gives the way to stop it. */
export function focusSoon(field: RefObject<TextInput | null>) {
  // Android's back control puts the keyboard away and leaves the field its focus: it would get none anew.
  if (!Keyboard.isVisible()) field.current?.blur();
  const timer = setTimeout(() => field.current?.focus(), 100);
  return () => clearTimeout(timer);
}
