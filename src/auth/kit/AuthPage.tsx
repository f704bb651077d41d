import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '#/i18n/t';
import { AboveKeyboard } from '#/ui/AboveKeyboard';
import { C } from './colors';

interface AuthPageProps extends PropsWithChildren {
  onBack?: () => void;
  /** Stays in view below what scrolls. */
  footer?: ReactNode;
  centered?: boolean;
  /** How high the part is that scrolls: little while the keyboard is open. */
  onHeight?: (height: number) => void;
  /** What went wrong, as the top of the page says: whoever is further down is taken there. */
  alarm?: string;
}

export function AuthPage({ children, onBack, footer, centered, onHeight, alarm }: AuthPageProps) {
  const insets = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    if (alarm) scroll.current?.scrollTo({ y: 0 });
  }, [alarm]);
  return (
    <AboveKeyboard style={styles.ground}>
      <View style={[styles.page, { paddingTop: insets.top, paddingBottom: Math.max(insets.bottom, 12) }]}>
        {onBack ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t('Back')}
            hitSlop={12}
            onPress={onBack}
            style={styles.back}
          >
            <Ionicons name="arrow-back" size={24} color={C.text} />
          </Pressable>
        ) : null}
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
          contentContainerStyle={[styles.content, centered && { justifyContent: 'center' }]}
        >
          {children}
        </ScrollView>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: C.page },
  // On a tablet or in a window the page keeps the width of a phone.
  page: { flex: 1, width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 20 },
  // Where the other screens have theirs.
  back: { alignSelf: 'flex-start', marginTop: 14, marginBottom: 4, marginStart: -4 },
  content: { flexGrow: 1, paddingVertical: 12 },
  footer: { gap: 12, paddingTop: 12 },
});
