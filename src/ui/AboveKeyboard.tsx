import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';

/** Fills its parent; what is in it ends where the keyboard begins. It has no padding at its bottom but that. */
export function AboveKeyboard({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  const paddingBottom = useKeyboardOcclusion();
  return <View style={[{ flex: 1 }, style, { paddingBottom }]}>{children}</View>;
}
