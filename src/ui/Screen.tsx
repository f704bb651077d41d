import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DodovuPalette as D } from '#/core/theme/palette';
import { RefreshControl } from '#/platform/RefreshControl';
import { AboveKeyboard } from './AboveKeyboard';
import { ScreenHeader, type ScreenHeaderProps } from './ScreenHeader';
import { StatusBarGround } from './StatusBarGround';

interface ScreenFrameProps extends PropsWithChildren, Omit<ScreenHeaderProps, 'children'> {
  /** At the end of the header. */
  actions?: ReactNode;
  /** A top of the screen's own, in place of `title`. */
  header?: ReactNode;
  /** Stays in view below the content, and above the keyboard. */
  footer?: ReactNode;
  /** A `Cover` while it is open; screen readers then skip what lies beneath. */
  cover?: ReactNode;
  background?: string;
  /** The greatest width of the column that everything stands in. */
  width?: number | '100%';
}

/** The frame of a screen, for content that fills it or scrolls by itself. With a `title` it has the usual header. */
export function Screen({
  actions,
  header,
  footer,
  cover,
  background = D.surface,
  width = D.column.wide,
  children,
  ...titled
}: ScreenFrameProps) {
  const insets = useSafeAreaInsets();
  return (
    <AboveKeyboard style={{ backgroundColor: background }}>
      <StatusBarGround />
      <View aria-hidden={!!cover} style={[styles.column, { maxWidth: width, paddingBottom: insets.bottom }]}>
        {titled.title === undefined ? header : <ScreenHeader {...titled}>{actions}</ScreenHeader>}
        {children}
        {footer}
      </View>
      {cover}
    </AboveKeyboard>
  );
}

interface ScrollScreenProps extends ScreenFrameProps {
  /** Of what scrolls: its padding and gaps. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Gives it pull to refresh; what `useServerData` gives back fits. */
  pull?: { refreshing: boolean; refresh: () => unknown };
  scrollView?: ScrollViewProps & { ref?: Ref<ScrollView> };
}

/** A screen whose content scrolls between header and footer: forms, settings, details. */
export function ScrollScreen({ contentStyle, pull, scrollView, children, ...screen }: ScrollScreenProps) {
  return (
    <Screen {...screen}>
      <ScrollView
        // Otherwise the first press only puts the keyboard away, also one in a sheet that was opened from here.
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, contentStyle]}
        refreshControl={
          pull && <RefreshControl refreshing={pull.refreshing} onRefresh={() => pull.refresh()} color={D.primary} />
        }
        {...scrollView}
      >
        {children}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, width: '100%', alignSelf: 'center' },
  content: { flexGrow: 1 },
});
