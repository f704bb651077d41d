export const LEAST_AGE = 18;

const months = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];

export const monthOf = (date: Date) => months[date.getMonth()];

/** How old somebody born on that day is. */
export function ageOn(birth: Date, day = new Date()) {
  const before =
    day.getMonth() < birth.getMonth() || (day.getMonth() === birth.getMonth() && day.getDate() < birth.getDate());
  return day.getFullYear() - birth.getFullYear() - (before ? 1 : 0);
}

/** "YYYY-MM-DD", as the phone's calendar has it. */
export const dayText = (date: Date) =>
  [
    String(date.getFullYear()).padStart(4, '0'),
    ...[date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')),
  ].join('-');
