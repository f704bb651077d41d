import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { C } from './colors';

interface AuthPageProps extends PropsWithChildren {
  onBack?: () => void;
  /** Stays in view below what scrolls. */
  footer?: ReactNode;
  centered?: boolean;
}

export function AuthPage({ children, onBack, footer, centered }: AuthPageProps) {
  const insets = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.page, { paddingTop: insets.top, paddingBottom: Math.max(insets.bottom, 12) }]}>
      {onBack ? (
        <Pressable accessibilityRole="button" accessibilityLabel="Back" hitSlop={12} onPress={onBack} style={styles.back}>
          <Ionicons name="arrow-back" size={24} color={C.text} />
        </Pressable>
      ) : null}
      <ScrollView
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, centered && { justifyContent: 'center' }]}
      >
        {children}
      </ScrollView>
      {footer}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  // On a tablet or in a window the page keeps the width of a phone.
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20, backgroundColor: C.page },
  back: { alignSelf: 'flex-start', marginTop: 12, marginBottom: 4 },
  content: { flexGrow: 1, paddingVertical: 12 },
});
