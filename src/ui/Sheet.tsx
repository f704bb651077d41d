import { type PropsWithChildren, type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  type GestureResponderEvent,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from './IconButton';
import { Overlay } from './Overlay';

interface SheetProps extends PropsWithChildren {
  visible: boolean;
  onClose: () => void;
  /** Says what the sheet is about; also its name for screen readers. */
  title?: string;
  label?: string;
  placement?: 'bottom' | 'center';
  /** A press beside the sheet closes it, and so does pulling it down. */
  closeOnBackdrop?: boolean;
  /** The phone's back control closes it. */
  closeOnBack?: boolean;
  /** Stays in view below the content. */
  footer?: ReactNode;
  /** Off for content that scrolls by itself. */
  scrolls?: boolean;
  /** Fills the sheet's greatest height, whatever is in it. */
  tall?: boolean;
  /** For a sheet over a camera or an editor. */
  dark?: boolean;
  /** What screen readers call the cross beside the title. */
  closeLabel?: string;
}

export function Sheet({
  visible,
  onClose,
  closeOnBack = true,
  closeOnBackdrop = true,
  placement = 'bottom',
  ...sheet
}: SheetProps) {
  return (
    <Overlay
      visible={visible}
      dimmed
      onBack={closeOnBack ? onClose : undefined}
      onBackdrop={closeOnBackdrop ? onClose : undefined}
      style={placement === 'bottom' ? styles.atBottom : styles.atCenter}
    >
      <Content {...sheet} placement={placement} closeOnBackdrop={closeOnBackdrop} onClose={onClose} />
    </Overlay>
  );
}

/** How far a sheet is pulled down before it closes. */
const PULL = 90;

const settle = (offset: Animated.Value) =>
  Animated.timing(offset, {
    toValue: 0,
    duration: 300,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: true,
  }).start();

/** The backdrop appears where it is; only the sheet slides in, and follows the finger at its upper edge. */
function useSlide(placement: SheetProps['placement'], onPulledDown?: () => void) {
  const { height } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(placement === 'bottom' ? height : 0));
  const start = useRef(0);
  const pulled = (event: GestureResponderEvent) => Math.max(0, event.nativeEvent.pageY - start.current);

  useEffect(() => settle(offset), [offset]);

  const grip = onPulledDown && {
    onStartShouldSetResponder: () => true,
    onResponderGrant: (event: GestureResponderEvent) => {
      start.current = event.nativeEvent.pageY;
    },
    onResponderMove: (event: GestureResponderEvent) => offset.setValue(pulled(event)),
    onResponderRelease: (event: GestureResponderEvent) => (pulled(event) > PULL ? onPulledDown() : settle(offset)),
    onResponderTerminate: () => settle(offset),
  };
  return { offset, grip };
}

function Content({
  onClose,
  title,
  label = title,
  placement,
  closeOnBackdrop,
  footer,
  scrolls = true,
  tall,
  dark,
  closeLabel = 'Close',
  children,
}: Omit<SheetProps, 'visible'>) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const bottom = placement === 'bottom';
  const { offset, grip } = useSlide(placement, bottom && closeOnBackdrop ? onClose : undefined);
  return (
    <>
      {bottom ? <View pointerEvents="none" style={styles.above} /> : null}
      <Animated.View
        role="dialog"
        aria-label={label && t(label)}
        style={[
          styles.sheet,
          bottom
            ? [styles.bottomSheet, { paddingBottom: (keyboard ? 0 : insets.bottom) + 12 }]
            : [styles.card, { marginTop: insets.top, marginBottom: insets.bottom }],
          tall && styles.tall,
          dark && { backgroundColor: V.surface },
          keyboard ? { marginBottom: keyboard + insets.bottom } : null,
          { transform: [{ translateY: offset }] },
        ]}
      >
        <View {...grip}>
          {bottom ? <View style={[styles.grip, dark && { backgroundColor: V.textTertiary }]} /> : null}
          {title ? (
            <View style={styles.head}>
              <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, dark && { color: V.text }]}>
                {title}
              </Text>
              <IconButton icon="close" label={closeLabel} color={dark ? V.text : D.textSecondary} onPress={onClose} />
            </View>
          ) : null}
        </View>
        {scrolls ? (
          <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        ) : (
          children
        )}
        {footer}
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  atBottom: { justifyContent: 'flex-end' },
  atCenter: { justifyContent: 'center', alignItems: 'center', padding: D.space.xxl },
  above: { height: '14%' },
  sheet: { flexShrink: 1, backgroundColor: D.surface },
  bottomSheet: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: D.column.wide,
    borderTopStartRadius: D.radius.xl,
    borderTopEndRadius: D.radius.xl,
  },
  card: { width: '100%', maxWidth: 400, borderRadius: D.radius.xl, paddingVertical: D.space.md },
  tall: { flexGrow: 1 },
  grip: {
    alignSelf: 'center',
    width: 36,
    height: 4,
    borderRadius: 2,
    marginTop: D.space.sm,
    marginBottom: D.space.xs,
    backgroundColor: D.divider,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 10,
  },
  title: { ...D.font.title, flex: 1 },
  scroll: { flexGrow: 0 },
});
