import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';

dayjs.extend(relativeTime);

/** "2 hours ago", in the user's language. `now` comes from `useNow`, and may be a minute behind. */
export const ago = (time: string | null | undefined, now: number) =>
  time && dayjs(time).isValid() ? dayjs(Math.min(dayjs(time).valueOf(), now)).from(now) : '';

/** "Sat 26 Dec 2026 · 6:00 AM", by the phone's clock and in the user's language. */
export const dateAndTime = (time: string) => dayjs(time).format('ddd D MMM YYYY · h:mm A');
