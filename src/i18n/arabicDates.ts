import arabic from 'dayjs/locale/ar';
import { countForm } from './countForm';

const counted =
  (...forms: string[]) =>
  (count: number) =>
    countForm(forms, count).replace('%d', String(count));

// The date library has one form for all counts, and takes noon for midnight.
Object.assign(arabic, {
  meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م'),
  relativeTime: {
    future: 'بعد %s',
    past: 'قبل %s',
    s: 'لحظات',
    m: 'دقيقة',
    mm: counted('دقيقتين', '%d دقائق', '%d دقيقة'),
    h: 'ساعة',
    hh: counted('ساعتين', '%d ساعات', '%d ساعة'),
    d: 'يوم',
    dd: counted('يومين', '%d أيام', '%d يومًا'),
    M: 'شهر',
    MM: counted('شهرين', '%d أشهر', '%d شهرًا'),
    y: 'سنة',
    yy: counted('سنتين', '%d سنوات', '%d سنة'),
  },
});
