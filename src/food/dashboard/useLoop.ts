import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

/**
 * The milliseconds into a round that repeats while `moving`. One timing loops on the native side by itself; a sequence
 * would come back to JavaScript at every step.
 */
export function useLoop(duration: number, moving = true) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!moving) return;
    const round = { toValue: duration, duration, easing: Easing.linear, useNativeDriver: true, isInteraction: false };
    const loop = Animated.loop(Animated.timing(time, round));
    loop.start();
    return () => {
      loop.stop();
      time.setValue(0);
    };
  }, [time, duration, moving]);
  return time;
}
