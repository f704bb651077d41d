import type { ComponentProps } from 'react';
import type * as phone from './datePicker';

export const dateDialog: typeof phone.dateDialog = undefined;

/** As the browser's field has it: the day, and the time of day where that is asked for, by the user's clock. */
const textOf = (date: Date, time?: boolean) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, time ? 16 : 10);

const INK = '#050505';

/** By night the app's own elements get another colour, which tells the browser how to draw the rest of its field. */
const Input = ({ color, ...input }: ComponentProps<'input'>) => (
  <input
    {...input}
    style={{
      boxSizing: 'border-box',
      width: '100%',
      padding: 12,
      font: '18px sans-serif',
      textAlign: 'center',
      color,
      background: 'none',
      colorScheme: color === INK ? 'light' : 'dark',
      border: '1px solid #8A8D91',
      borderRadius: 12,
    }}
  />
);

export const DateWheel: typeof phone.DateWheel = ({ value, minimum, maximum, time, label, locale, onChange }) => (
  <Input
    color={INK}
    type={time ? 'datetime-local' : 'date'}
    lang={locale}
    aria-label={label}
    defaultValue={textOf(value, time)}
    min={minimum && textOf(minimum, time)}
    max={maximum && textOf(maximum, time)}
    onChange={({ target }) => {
      const { value: text, min, max } = target;
      // Texts of one length sort as their days do; a year may be typed with six digits.
      const valid = text.length === textOf(value, time).length && text >= min && (!max || text <= max);
      // A day alone would be read as midnight in Greenwich.
      onChange(valid ? new Date(time ? text : `${text}T00:00`) : undefined);
    }}
  />
);
