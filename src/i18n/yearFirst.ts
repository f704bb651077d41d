import dayjs from 'dayjs';

const parts: Record<string, [year: string, month: string, day: string]> = {
  ja: ['YYYY年', 'M月', 'D日'],
  ko: ['YYYY년 ', 'M월 ', 'D일'],
  'zh-cn': ['YYYY年', 'M月', 'D日'],
  'zh-tw': ['YYYY年', 'M月', 'D日'],
};

const reordered = (pattern: string, [year, month, day]: (typeof parts)[string]) =>
  pattern
    .replace(/(ddd )?(?:DD? )?MMMM?(?: DD?,?)?( YYYY)?/, (date, weekday?: string, hasYear?: string) =>
      [hasYear && year, month, date.includes('D') && day, weekday && ' ddd'].filter(Boolean).join('').trim(),
    )
    .replace(/(hh?:mm) A/, 'A $1');

// Screens write a date from day to year, as most languages do. These put the year first, and morning or evening before the hour.
dayjs.extend((_, { prototype }) => {
  const { format } = prototype;
  prototype.format = function (this: dayjs.Dayjs, pattern) {
    const order = parts[this.locale()];
    return format.call(this, order && pattern ? reordered(pattern, order) : pattern);
  };
});
