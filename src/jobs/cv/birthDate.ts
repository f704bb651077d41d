import dayjs from 'dayjs';
import { latinDigits } from '#/core/digits';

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

/** The slash comes only while the text grows, so that backspace can pass it. */
export function maskBirthDate(typed: string, before: string) {
  const text = latinDigits(typed).replace(/[^\d/]/g, '');
  const grows = text.length > before.length;
  if (grows && text.length > 10) return before;
  // One that was taken out comes back with the next digit: a number pad has none.
  const [, start, digit] = /^(\d\d|\d\d\/\d\d)(\d)$/.exec(text) ?? [];
  if (grows && digit) return `${start}/${digit}`;
  return grows && [2, 5].includes(text.length) && !text.endsWith('/') ? `${text}/` : text;
}
