import { type PropsWithChildren, type RefObject, useEffect, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  Modal as PhoneModal,
  type NativeMethods,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { countLayer, isOnlyLayer, useLayer } from './layers';
import type { LayerProps } from './Modal';

/**
 * iOS refuses to show a modal while another one is on its way out, and never tries again. This one is gone at once, so
 * that a sheet can take another's place; the app itself moves what comes.
 */
export function Modal({ aside = false, animationType, children, ...modal }: LayerProps) {
  const host = useRef<PhoneModal & NativeMethods>(null);
  return (
    <PhoneModal {...modal} ref={host} animationType="none">
      {/* Around what moves: iOS knows no safe area for a view that begins below the screen. */}
      <SafeAreaProvider>
        <Entrance slides={animationType === 'slide'}>{children}</Entrance>
        <Layer host={host} aside={aside} />
      </SafeAreaProvider>
    </PhoneModal>
  );
}

/** Counts the modal while it is there, and takes it from the screen and back again with all that it holds. */
function Layer({ host, aside }: { host: RefObject<NativeMethods | null>; aside: boolean }) {
  useLayer(true);
  useEffect(() => {
    // With another one on top, iOS would take that away in its place.
    if (!aside || !isOnlyLayer()) return;
    // The phone alone is told: for React it stays open.
    const show = (visible: boolean) => {
      countLayer(visible ? 1 : -1);
      host.current?.setNativeProps({ visible });
    };
    show(false);
    return () => show(true);
  }, [host, aside]);
  return null;
}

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
