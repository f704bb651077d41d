import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** Stands in for what is still loading: its children come and go softly. */
export function Pulse({ children }: PropsWithChildren) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // As an interaction it would keep lists from drawing their next rows.
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: true, isInteraction: false });
    const pulse = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return (
    <Animated.View aria-hidden style={{ opacity }}>
      {children}
    </Animated.View>
  );
}
