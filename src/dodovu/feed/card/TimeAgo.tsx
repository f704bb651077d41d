import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { useEffect, useState } from 'react';
import { Text, type TextProps } from 'react-native';

dayjs.extend(relativeTime);

const MINUTE = 60_000;

interface TimeAgoProps extends TextProps {
  /** Missing for what has just happened. */
  time?: string | null;
}

/** How long ago something was, in the user's language; it goes with the clock. */
export function TimeAgo({ time, ...text }: TimeAgoProps) {
  const [now, setNow] = useState(() => dayjs());
  useEffect(() => {
    const timer = setInterval(() => setNow(dayjs()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  const then = time === undefined ? now : dayjs(time);
  return <Text {...text}>{!then.isValid() ? '' : then.isAfter(now) ? 'just now' : then.from(now)}</Text>;
}
