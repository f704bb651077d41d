import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { Text, type TextProps } from 'react-native';
import { useNow } from '#/core/useNow';

dayjs.extend(relativeTime);

interface TimeAgoProps extends TextProps {
  /** Missing for what has just happened. */
  time?: string | null;
}

/** How long ago something was, in the user's language; it goes with the clock. */
export function TimeAgo({ time, ...text }: TimeAgoProps) {
  const now = useNow();
  const then = dayjs(time === undefined ? now : time);
  return <Text {...text}>{!then.isValid() ? '' : then.isAfter(now) ? 'just now' : then.from(now)}</Text>;
}
