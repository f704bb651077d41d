import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';

export interface DateChoice {
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** The time of day is chosen, too. */
  time?: boolean;
}

interface DialogTexts {
  confirm: string;
  cancel: string;
}

const ask = (mode: 'date' | 'time', { value, minimum, maximum }: DateChoice, { confirm, cancel }: DialogTexts) =>
  new Promise<Date | undefined>((answer) =>
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: minimum,
      maximumDate: maximum,
      positiveButton: { label: confirm },
      negativeButton: { label: cancel },
      // A birthday is many pages away.
      startOnYearSelection: value.getFullYear() < new Date().getFullYear() - 1,
      onValueChange: (_, date) => answer(date),
      onDismiss: () => answer(undefined),
      onError: () => answer(undefined),
    }),
  );

/** The phone's own dialog for a date; nothing is chosen when it is cancelled. Where there is none the app draws one around `DateWheel`. */
export const dateDialog: ((choice: DateChoice, texts: DialogTexts) => Promise<Date | undefined>) | undefined =
  Platform.OS !== 'android'
    ? undefined
    : async (choice, texts) => {
        const day = await ask('date', choice, texts);
        return day && choice.time ? ask('time', { ...choice, value: day }, texts) : day;
      };

interface DateWheelProps extends DateChoice {
  /** For screen readers. */
  label: string;
  locale: string;
  night: boolean;
  /** Without a date while a browser's field holds none, or one outside the limits. */
  onChange: (date?: Date) => void;
}

export const DateWheel = ({ value, minimum, maximum, time, label, locale, night, onChange }: DateWheelProps) => (
  <DateTimePicker
    accessibilityLabel={label}
    display="spinner"
    mode={time ? 'datetime' : 'date'}
    value={value}
    minimumDate={minimum}
    maximumDate={maximum}
    locale={locale}
    themeVariant={night ? 'dark' : 'light'}
    onValueChange={(_, date) => onChange(date)}
  />
);
