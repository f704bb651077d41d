import { useFocusEffect } from '@react-navigation/native';
import { useRef } from 'react';
import type { TextInput } from 'react-native';

/** For the field that a screen is about: it gets the focus whenever the screen has come into view. */
export function useMainField() {
  const field = useRef<TextInput>(null);
  useFocusEffect(() => {
    // A keyboard that comes up while the screen still slides in makes both stutter.
    const timer = setTimeout(() => field.current?.focus(), 350);
    return () => clearTimeout(timer);
  });
  return field;
}
