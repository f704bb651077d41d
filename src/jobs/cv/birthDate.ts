import dayjs from 'dayjs';
import { latinDigits, plainDigits } from '#/core/digits';

const isReal = (year: number, month: number, day: number) => {
  const date = new Date(year, month - 1, day);
  return date.getDate() === day && date.getMonth() === month - 1;
};

/** As the form takes it: the server's ISO form is turned round, anything else stays. */
export function typedBirthDate(stored: string) {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)(T|$)/.exec(stored) ?? [];
  const date = dayjs(stored);
  return year && isReal(+year, +month, +day) && date.isValid() ? date.format('DD/MM/YYYY') : stored;
}

export function shownBirthDate(stored: string) {
  const [, day, month, year] = /^(\d\d?)\/(\d\d?)\/(\d{4})$/.exec(typedBirthDate(stored)) ?? [];
  if (!year || !isReal(+year, +month, +day)) return stored;
  return `${day.padStart(2, '0')}/${month.padStart(2, '0')}/${year.slice(2)}`;
}

/** Missing slashes come only with a digit, so that backspace can pass them: a number pad has none. */
export function maskBirthDate(typed: string, before: string) {
  let text = latinDigits(typed)
    .replace(/[^\d/]/g, '')
    .replace(/\/+/g, '/');
  if (before && plainDigits(text).length > plainDigits(before).length)
    text = text.replace(/^(\d\d)(?!\/)/, '$1/').replace(/^(\d\d?\/\d\d)(?!\/)/, '$1/');
  return text.length > Math.max(10, before.length) ? before : text;
}
