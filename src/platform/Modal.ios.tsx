import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, Modal as PhoneModal, type ModalProps, StyleSheet, useWindowDimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/**
 * iOS refuses to show a modal while another one is on its way out, and never tries again. This one is gone at once, so
 * that a sheet can take another's place; the app itself moves what comes.
 */
export const Modal = ({ animationType, children, ...modal }: ModalProps) => (
  <PhoneModal {...modal} animationType="none">
    {/* Around what moves: iOS knows no safe area for a view that begins below the screen. */}
    <SafeAreaProvider>
      <Entrance slides={animationType === 'slide'}>{children}</Entrance>
    </SafeAreaProvider>
  </PhoneModal>
);

function Entrance({ slides, children }: PropsWithChildren<{ slides: boolean }>) {
  const { height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(shown, {
      toValue: 1,
      duration: slides ? 300 : 200,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [shown, slides]);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, slides ? { transform: [{ translateY }] } : { opacity: shown }]}>
      {children}
    </Animated.View>
  );
}
