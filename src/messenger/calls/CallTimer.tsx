import { useEffect, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { clock } from '#/core/clock';
import { UserText } from '#/ui/UserText';

const secondsSince = (time: number) => Math.max(0, Math.round((Date.now() - time) / 1000));

/** Reads the clock at each tick, as a phone holds timers up in the background. */
export function CallTimer({ since, style }: { since: number; style: StyleProp<TextStyle> }) {
  const [seconds, setSeconds] = useState(() => secondsSince(since));
  useEffect(() => {
    const timer = setInterval(() => setSeconds(secondsSince(since)), 1000);
    return () => clearInterval(timer);
  }, [since]);
  return (
    <UserText role="timer" style={[style, { fontVariant: ['tabular-nums'] }]}>
      {clock(seconds)}
    </UserText>
  );
}
