import { type PropsWithChildren, type ReactNode, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DodovuPalette as D } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { ScrollScreen } from '#/ui/Screen';
import { C } from './colors';

interface AuthPageProps extends PropsWithChildren {
  onBack?: () => void;
  /** Stays in view below what scrolls. */
  footer?: ReactNode;
  centered?: boolean;
  /** How high the part is that scrolls: little while the keyboard is open. */
  onHeight?: (height: number) => void;
  /** An error that the content shows at its top: the page scrolls up to it. */
  topError?: string;
}

const LEAST_BOTTOM_INSET = 12;

export function AuthPage({ children, onBack, footer, centered, onHeight, topError }: AuthPageProps) {
  const insets = useSafeAreaInsets();
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    if (topError) scroll.current?.scrollTo({ y: 0 });
  }, [topError]);
  return (
    <ScrollScreen
      background={C.page}
      width={D.column.form}
      header={
        onBack && <IconButton icon="arrow-back" label="Back" color={C.text} onPress={onBack} style={styles.back} />
      }
      footer={
        <View style={[!!footer && styles.footer, { paddingBottom: Math.max(0, LEAST_BOTTOM_INSET - insets.bottom) }]}>
          {footer}
        </View>
      }
      contentStyle={[styles.content, centered && styles.centered]}
      scrollView={{
        ref: scroll,
        showsVerticalScrollIndicator: false,
        onLayout: ({ nativeEvent }) => onHeight?.(nativeEvent.layout.height),
      }}
    >
      {children}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  // Where the other screens have theirs.
  back: { alignSelf: 'flex-start', marginTop: 14, marginBottom: D.space.xs, marginStart: D.space.lg },
  content: { paddingVertical: D.space.md, paddingHorizontal: D.space.xl },
  centered: { justifyContent: 'center' },
  footer: { gap: D.space.md, paddingTop: D.space.md, paddingHorizontal: D.space.xl },
});
