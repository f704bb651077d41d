import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import { expect, test } from 'vitest';
import { loadDateLocale } from './dateLocales';
import { LANGUAGES } from './languages';

dayjs.extend(relativeTime);

test('Arabic times are counted as people count them, and noon is no midnight', async () => {
  (await loadDateLocale('ar'))();
  const now = dayjs('2026-03-05T12:30');
  expect([2, 5, 15].map((minutes) => now.subtract(minutes, 'minute').from(now))).toEqual([
    'قبل دقيقتين',
    'قبل 5 دقائق',
    'قبل 15 دقيقة',
  ]);
  expect(now.format('D MMMM, h:mm A')).toBe('5 مارس, 12:30 م');
});

test('every language has its dates', async () => {
  for (const { code, dateLocale } of LANGUAGES) {
    (await loadDateLocale(code))();
    expect(dayjs.locale()).toBe(dateLocale);
  }
});
