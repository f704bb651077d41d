import { HeaderHeightContext } from '@react-navigation/elements';
import { type PropsWithChildren, use } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** Fills its parent; what is in it ends where the keyboard begins. It has no padding at its bottom but that. */
export function AboveKeyboard({ style, children }: PropsWithChildren<{ style?: StyleProp<ViewStyle> }>) {
  // The keyboard's edge is measured from the top of the window; a screen begins below the phone's bar and the navigator's header.
  const above = (initialWindowMetrics?.insets.top ?? 0) + (use(HeaderHeightContext) ?? 0);
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={above} style={[styles.whole, style]}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
