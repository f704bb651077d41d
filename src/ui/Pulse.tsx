import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated } from 'react-native';

/** Its children come and go softly: what is still loading, or a recording's dot. `duration` is that of one fade. */
export function Pulse({ duration = 700, children }: PropsWithChildren<{ duration?: number }>) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // As an interaction it would keep lists from drawing their next rows.
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: true, isInteraction: false });
    const pulse = Animated.loop(Animated.sequence([fade(0.5), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity, duration]);
  return (
    <Animated.View aria-hidden style={{ opacity }}>
      {children}
    </Animated.View>
  );
}
