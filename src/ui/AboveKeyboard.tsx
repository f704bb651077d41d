import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Fills its parent; what is in it ends where the keyboard begins. It has no padding at its bottom but that. */
export const AboveKeyboard = ({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) => (
  // The keyboard's edge is told from the top of the window; the app begins below the phone's own bar.
  <KeyboardAvoidingView
    behavior="padding"
    keyboardVerticalOffset={initialWindowMetrics?.insets.top}
    style={[styles.whole, style]}
  >
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
