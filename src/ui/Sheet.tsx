import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { KeyboardAvoidingView, Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { ToastHost } from './ToastHost';

interface SheetProps extends PropsWithChildren {
  visible: boolean;
  onClose: () => void;
  /** Says what the sheet is about; also its name for screen readers. */
  title?: string;
  label?: string;
  placement?: 'bottom' | 'center';
  /** A press beside the sheet closes it. */
  closeOnGround?: boolean;
  /** The phone's back control closes it. */
  closeOnBack?: boolean;
  /** Stays in view below the content. */
  footer?: ReactNode;
  /** Off for content that scrolls by itself. */
  scrolls?: boolean;
  /** Fills the sheet's greatest height, whatever is in it. */
  tall?: boolean;
}

export function Sheet({ visible, onClose, closeOnBack = true, placement = 'bottom', ...sheet }: SheetProps) {
  return (
    <Modal
      visible={visible}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={placement === 'bottom' ? 'slide' : 'fade'}
      onRequestClose={() => closeOnBack && onClose()}
    >
      <SafeAreaProvider>
        <Content {...sheet} placement={placement} onClose={onClose} />
        <ToastHost />
      </SafeAreaProvider>
    </Modal>
  );
}

function Content({ onClose, title, label = title, placement, closeOnGround = true, footer, scrolls = true, tall, children }: Omit<SheetProps, 'visible'>) {
  const insets = useSafeAreaInsets();
  const bottom = placement === 'bottom';
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.ground, bottom ? styles.atBottom : styles.atCenter]}>
      <Pressable tabIndex={-1} accessibilityLabel={t('Close')} style={styles.beside} onPress={() => closeOnGround && onClose()} />
      <View
        role="dialog"
        aria-label={label && t(label)}
        style={[styles.sheet, bottom ? [styles.bottomSheet, { paddingBottom: insets.bottom + 12 }] : styles.card, tall && styles.tall]}
      >
        {bottom ? <View style={styles.grip} /> : null}
        {title ? (
          <View style={styles.head}>
            <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>{title}</Text>
            <Pressable accessibilityRole="button" accessibilityLabel={t('Close')} hitSlop={10} onPress={onClose}>
              <Ionicons name="close" size={24} color={D.textSecondary} />
            </Pressable>
          </View>
        ) : null}
        {scrolls ? <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">{children}</ScrollView> : children}
        {footer}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  // A browser gives it the focus when the sheet opens, and would frame the whole screen.
  beside: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
  ground: { flex: 1, backgroundColor: 'rgba(0,0,0,0.45)' },
  atBottom: { justifyContent: 'flex-end' },
  atCenter: { justifyContent: 'center', alignItems: 'center', padding: 24 },
  sheet: { maxHeight: '88%', backgroundColor: D.surface },
  bottomSheet: { borderTopStartRadius: 18, borderTopEndRadius: 18 },
  card: { width: '100%', maxWidth: 400, borderRadius: 18, paddingVertical: 12 },
  tall: { height: '88%' },
  grip: { alignSelf: 'center', width: 36, height: 4, borderRadius: 2, marginTop: 8, marginBottom: 4, backgroundColor: D.divider },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  title: { ...D.font.title, flex: 1 },
  scroll: { flexGrow: 0 },
});
