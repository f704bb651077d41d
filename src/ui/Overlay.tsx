import { type PropsWithChildren, useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { noteOpenLayer } from '#/core/steady';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Modal } from '#/platform/Modal';
import { useCovered } from '#/platform/useCovered';
import { ToastHost } from './ToastHost';

interface OverlayProps extends PropsWithChildren {
  /** Who keeps it drawn while it is closed lets it fade out. */
  visible?: boolean;
  /** The phone's back control. */
  onBack?: () => void;
  /** A press beside the content. */
  onBackdrop?: () => void;
  /** The backdrop darkens what lies beneath. */
  dimmed?: boolean;
  /** Comes up from below, where it otherwise fades in. */
  slides?: boolean;
  /** Places the content. */
  style?: StyleProp<ViewStyle>;
}

/** A layer over the whole app, with toasts above it: what sheets, menus, alerts and viewers stand on. */
export function Overlay({ visible = true, onBack, onBackdrop, dimmed, slides, style, children }: OverlayProps) {
  // Under another screen it is out of sight, and a toast would be too.
  const covered = useCovered();
  // Android would show one that opens there above that screen, a call's buttons too. One that is open stays: it holds
  // what was typed.
  const [open, setOpen] = useState(false);
  if (open !== visible && !(visible && covered)) setOpen(visible);
  // What is opened over it must be seen. A call is in front by itself, and leaves it alone.
  const inCall = useCurrentRoute(({ name }) => name === 'CallScreen');
  const [aside, setAside] = useState(false);
  if (aside !== covered && !inCall) setAside(covered);
  useEffect(() => (open ? noteOpenLayer() : undefined), [open]);
  const back = () => onBack?.();
  return (
    <Modal
      visible={open}
      aside={aside}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType={slides ? 'slide' : 'fade'}
      onRequestClose={back}
    >
      {/* An iPhone leaves out what only lays out, and would lose the escape gesture with it. */}
      <View collapsable={false} onAccessibilityEscape={back} style={[styles.whole, dimmed && styles.dimmed, style]}>
        {onBackdrop ? (
          <Pressable
            accessibilityLabel={t('Close')}
            // VoiceOver would otherwise touch its middle, where the content may lie.
            onAccessibilityTap={onBackdrop}
            style={styles.backdrop}
            onPress={onBackdrop}
          />
        ) : null}
        {children}
      </View>
      {covered ? null : <ToastHost />}
    </Modal>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  dimmed: { backgroundColor: D.backdrop },
  // A browser gives it the focus when the overlay opens, and would frame the whole screen.
  backdrop: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
});
