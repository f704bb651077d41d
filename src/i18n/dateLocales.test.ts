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

test.each([
  ['fr', '5 mars 2026', 'mars 2026', 'jeu. 5 mars 2026 · 3:05 PM', 'mars'],
  ['ja', '2026年3月5日', '2026年3月', '2026年3月5日 木 · 午後 3:05', '3月'],
  ['ko', '2026년 3월 5일', '2026년 3월', '2026년 3월 5일 목 · 오후 3:05', '3월'],
  ['zh-TW', '2026年3月5日', '2026年3月', '2026年3月5日 週四 · 下午 3:05', '3月'],
])('dates in %s stand in its own order', async (code, ...dates) => {
  (await loadDateLocale(code))();
  const time = dayjs('2026-03-05T15:05');
  expect(['D MMMM YYYY', 'MMMM YYYY', 'ddd D MMM YYYY · h:mm A', 'MMM'].map((one) => time.format(one))).toEqual(dates);
});

test('every language has its dates', async () => {
  for (const { code, dateLocale } of LANGUAGES) {
    (await loadDateLocale(code))();
    expect(dayjs.locale()).toBe(dateLocale);
  }
});
