import dayjs from 'dayjs';

/** How long ago a device was used, seen from `now`; empty for a date that can't be read. */
export function ago(date: string, now: number) {
  const time = Date.parse(date);
  if (Number.isNaN(time)) return '';
  const seconds = Math.max(0, (now - time) / 1000);
  if (seconds < 90) return 'Active now';
  if (seconds < 3600) return `Active ${Math.round(seconds / 60)} min ago`;
  if (seconds < 86400) return `Active ${Math.round(seconds / 3600)} h ago`;
  return `Active ${new Date(time).toLocaleDateString()}`;
}

/** Day and time in the user's language; empty for a date that can't be read. */
export function when(date: string) {
  const time = dayjs(date);
  return time.isValid() ? time.format('D MMM · hh:mm A') : '';
}
