import type * as phone from './datePicker';

export const dateDialog: typeof phone.dateDialog = undefined;

/** As the browser's field has it: the day, and the time of day where that is asked for, by the user's clock. */
const textOf = (date: Date, time?: boolean) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, time ? 16 : 10);

export const DateWheel: typeof phone.DateWheel = ({ value, minimum, maximum, time, label, locale, onChange }) => (
  <input
    type={time ? 'datetime-local' : 'date'}
    lang={locale}
    aria-label={label}
    defaultValue={textOf(value, time)}
    min={minimum && textOf(minimum, time)}
    max={maximum && textOf(maximum, time)}
    onChange={({ target }) => {
      // A day alone would be read as midnight in Greenwich.
      if (target.value && target.validity.valid) onChange(new Date(time ? target.value : `${target.value}T00:00`));
    }}
    style={{ boxSizing: 'border-box', width: '100%', padding: 12, font: '18px sans-serif', textAlign: 'center', color: 'inherit', background: 'none', border: '1px solid #CED0D4', borderRadius: 12 }}
  />
);
