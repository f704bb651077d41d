import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { t } from '#/i18n/t';
import { later } from '../later';
import { type Country, flagOf } from './country';
import { type FormColors, formColors } from './colors';
import { frame } from './Frame';

interface CallingCodePickerProps {
  value: Country;
  onChange: (country: Country) => void;
  colors?: FormColors;
}

const CountrySheet = later(() => import('./callingCode/CountrySheet'));

/** Flag and calling code, as high as the `Field` that it stands beside. A press opens the list of countries. */
export function CallingCodePicker({ value, onChange, colors = formColors }: CallingCodePickerProps) {
  // Counted, so that a second press asks anew for a list whose file didn't load.
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('Country')}: +${value.callingCode}`}
        onPress={() => setPresses(presses + 1)}
        style={[frame.frame, styles.button, { backgroundColor: colors.field, borderColor: colors.border }]}
      >
        <Text notranslate style={styles.flag}>
          {flagOf(value.code)}
        </Text>
        <Text notranslate style={[styles.code, { color: colors.text }]}>{`\u200e+${value.callingCode}`}</Text>
        <Ionicons name="chevron-down" size={16} color={colors.label} />
      </Pressable>
      {presses ? <CountrySheet key={presses} value={value} onChange={onChange} onClose={() => setPresses(0)} /> : null}
    </>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  flag: { fontSize: 20 },
  code: { fontSize: 16 },
});
