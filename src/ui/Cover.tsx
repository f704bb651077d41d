import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { useBackWithin } from '#/core/navigation/useBackWithin';
import { t } from '#/i18n/t';

interface CoverProps extends PropsWithChildren {
  /** Its name for screen readers. */
  label: string;
  /** The phone's back control. */
  onClose: () => void;
}

/**
 * A sheet that fills its screen, as a `Screen`'s `cover`. Unlike an `Overlay` it lies in the stack: what is opened from it
 * opens above it, and back returns to it.
 */
export function Cover({ label, onClose, children }: CoverProps) {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(shown, {
      toValue: 1,
      duration: 220,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [shown]);
  useBackWithin(true, onClose);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [80, 0] });
  return (
    <Animated.View
      role="dialog"
      aria-label={t(label)}
      onAccessibilityEscape={onClose}
      style={[StyleSheet.absoluteFill, { opacity: shown, transform: [{ translateY }] }]}
    >
      {children}
    </Animated.View>
  );
}
