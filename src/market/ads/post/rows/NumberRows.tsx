import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { latinDigits, plainDigits } from '#/core/digits';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { CallingCodePicker } from '#/ui/form/CallingCodePicker';
import { Field } from '#/ui/form/Field';
import type { EntriesState } from '../entries';
import { Question } from './Question';

interface NumberLineProps extends PropsWithChildren {
  /** For screen readers, as both lines have one label. */
  name: string;
  label: string;
  value: string;
  onChange: (number: string) => void;
}

/** A number beside its calling code. */
const NumberLine = ({ name, label, value, onChange, children }: NumberLineProps) => (
  <View style={styles.line}>
    {children}
    <View style={styles.grow}>
      <Field
        label={label}
        accessibilityLabel={t(name)}
        keyboardType="phone-pad"
        autoComplete="tel"
        value={value}
        onChangeText={(text) => onChange(latinDigits(text))}
      />
    </View>
  </View>
);

/** The calling code is chosen from the countries, and the second number can follow the first. */
export function PropertyNumbers({ entries: { dialling, phoneNo, whatsapp }, change }: EntriesState) {
  const [same, setSame] = useState(false);
  const code = <CallingCodePicker value={dialling} onChange={(country) => change({ dialling: country })} />;
  const tick = (
    <Pressable
      role="checkbox"
      aria-checked={same}
      hitSlop={10}
      onPress={() => {
        setSame(!same);
        if (!same) change({ whatsapp: phoneNo });
      }}
      style={styles.tick}
    >
      <Ionicons name={same ? 'checkbox' : 'square-outline'} size={22} color={same ? D.primary : D.textSecondary} />
      <Text style={D.font.action}>Same Number?</Text>
    </Pressable>
  );
  return (
    <>
      <Question heading="Phone No">
        <NumberLine
          name="Phone No"
          label="Phone number"
          value={phoneNo}
          onChange={(number) => change({ phoneNo: number, ...(same && { whatsapp: number }) })}
        >
          {code}
        </NumberLine>
      </Question>
      <Question heading="WhatsApp" beside={tick}>
        <NumberLine
          name="WhatsApp"
          label="Phone number"
          value={whatsapp}
          onChange={(number) => change({ whatsapp: number })}
        >
          {code}
        </NumberLine>
      </Question>
    </>
  );
}

const motorsNumbers = [
  ['phoneNo', 'Phone No'],
  ['whatsapp', 'Whatsapps No'],
] as const;

/** The calling code is typed. */
export function MotorsNumbers({ entries, change }: EntriesState) {
  const { dialling } = entries;
  return motorsNumbers.map(([key, heading]) => (
    <Question key={key} heading={heading}>
      <NumberLine
        name={heading}
        label="Mobile number"
        value={entries[key]}
        onChange={(number) => change({ [key]: number })}
      >
        <View style={styles.code}>
          <Field
            label="Phone code"
            prefix="+"
            placeholder="971"
            keyboardType="phone-pad"
            maxLength={5}
            value={dialling.callingCode}
            onChangeText={(text) => change({ dialling: { ...dialling, callingCode: plainDigits(text) } })}
          />
        </View>
      </NumberLine>
    </Question>
  ));
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: D.space.sm },
  grow: { flex: 1 },
  code: { width: 104 },
  tick: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
