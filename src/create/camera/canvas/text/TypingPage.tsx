import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';

/** Fills an overlay; its content ends where the keyboard begins. */
export function TypingPage({ children }: PropsWithChildren) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const paddingBottom = keyboard + insets.bottom + 8;
  return <View style={[styles.page, { paddingTop: insets.top, paddingBottom }]}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
