import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { getLanguage, t } from '#/i18n/t';
import { type DateChoice, dateDialog, DateWheel } from '#/platform/datePicker';
import { Button } from './form/Button';
import { Sheet } from './Sheet';

interface DatePickerProps extends DateChoice {
  visible: boolean;
  title: string;
  onPick: (date: Date) => void;
  onClose: () => void;
}

/** Asks for a day, and for the time of day with `time`. */
export function DatePicker({ visible, ...picker }: DatePickerProps) {
  if (!visible) return null;
  return dateDialog ? <PhoneDialog {...picker} /> : <PickerSheet {...picker} />;
}

function PhoneDialog({ title, onPick, onClose, ...choice }: Omit<DatePickerProps, 'visible'>) {
  const open = useEffectEvent(async () => {
    const date = await dateDialog?.(choice, { confirm: t('Confirm'), cancel: t('Cancel') });
    onClose();
    if (date) onPick(date);
  });
  useEffect(() => void open(), []);
  return null;
}

function PickerSheet({ title, onPick, onClose, ...choice }: Omit<DatePickerProps, 'visible'>) {
  const [date, setDate] = useState<Date | undefined>(choice.value);
  const { isDark } = useNightMode();
  const confirm = () => {
    onClose();
    if (date) onPick(date);
  };
  return (
    <Sheet visible title={title} placement="center" onClose={onClose}>
      <View style={styles.wheel}>
        <DateWheel
          {...choice}
          value={date ?? choice.value}
          label={t(title)}
          locale={getLanguage()}
          night={isDark}
          onChange={setDate}
        />
      </View>
      <View style={styles.buttons}>
        <Button variant="plain" title="Cancel" onPress={onClose} style={styles.button} />
        <Button title="Confirm" disabled={!date} onPress={confirm} style={styles.button} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  wheel: { paddingHorizontal: 16, paddingVertical: 8 },
  buttons: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 8 },
  button: { flex: 1 },
});
