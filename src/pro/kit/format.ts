import dayjs from 'dayjs';
import { leftToRight } from '#/i18n/leftToRight';

/** Grouped as the phone does it, in the digits that the whole app uses. */
export const grouped = (count: number) => count.toLocaleString(undefined, { numberingSystem: 'latn' });

export const percent = (value: number) => leftToRight(`${value}%`);

function written(time: string | undefined, pattern: string) {
  const moment = dayjs(time ?? null);
  return moment.isValid() ? moment.format(pattern) : '';
}
export const dateOf = (time?: string) => written(time, 'D MMM YYYY');
export const momentOf = (time?: string) => written(time, 'D MMM YYYY, h:mm A');

/** "pending review" for PENDING_REVIEW. */
export const codeText = (code: string) => code.replace('_', ' ').toLowerCase();

/** Empty when neither age is set. */
export const ageRange = ({ minAge, maxAge }: { minAge?: number | null; maxAge?: number | null }) =>
  minAge || maxAge ? leftToRight(`${minAge || 13}–${maxAge || 65}`) : '';

export const cardText = ({ brand, last4 }: { brand: string; last4: string }) =>
  leftToRight(`${brand} ···· ${last4 || '••••'}`);

/** The pieces of a typed list, without the empty ones. Arabic, Chinese and Japanese keyboards have commas of their own. */
export const piecesOf = (typed: string) =>
  typed
    .split(/[\n,،，、]/)
    .map((piece) => piece.trim())
    .filter(Boolean);
