import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { rootBottomInset, useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';

interface FullSheetProps extends PropsWithChildren {
  visible: boolean;
  title: string;
  /** The arrow and the phone's back control. */
  onClose: () => void;
  /** The arrow's name for screen readers. */
  closeLabel?: string;
  /** A word at the end of the header. */
  action?: { title: string; onPress: () => void };
}

/** A page that slides up over the whole screen. What is in it ends above the keyboard. */
export const FullSheet = ({ visible, ...page }: FullSheetProps) => (
  <Overlay visible={visible} slides onBack={page.onClose} style={{ backgroundColor: D.surface }}>
    <Page {...page} />
  </Overlay>
);

function Page({ title, onClose, closeLabel = 'Close', action, children }: Omit<FullSheetProps, 'visible'>) {
  const insets = useSafeAreaInsets();
  const keyboard = useKeyboardOcclusion();
  const paddingBottom = keyboard ? keyboard + rootBottomInset() : insets.bottom;
  return (
    <View role="dialog" aria-label={t(title)} style={[styles.page, { paddingTop: insets.top, paddingBottom }]}>
      <View style={styles.head}>
        <IconButton icon="arrow-back" label={closeLabel} onPress={onClose} />
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {action ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={t(action.title)}
            hitSlop={12}
            onPress={action.onPress}
          >
            <Text style={styles.action}>{action.title}</Text>
          </Pressable>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: D.column.wide, alignSelf: 'center' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.lg,
    minHeight: 52,
    paddingHorizontal: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  title: { ...D.font.title, flex: 1 },
  action: { fontSize: 16, fontWeight: '600', color: D.primary },
});
