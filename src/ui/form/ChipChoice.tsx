import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Chip } from '../Chip';
import { ChoiceStrip } from '../ChoiceStrip';
import { type Option, optionOf } from './Picker';

interface RowProps<Value extends string> {
  /** For screen readers: what is chosen here. */
  label: string;
  /** A plain text is its own label. */
  options: readonly (Value | Option<Value>)[];
}

interface ChipChoiceProps<Value extends string> extends RowProps<Value> {
  value: string | undefined;
  onChange: (value: Value) => void;
  /** One line that scrolls, through the 16 points of padding around it. Otherwise the chips wrap. */
  sideways?: boolean;
}

/** One of several: a press chooses, and never clears. */
export function ChipChoice<Value extends string>({
  label,
  options,
  value,
  onChange,
  sideways,
}: ChipChoiceProps<Value>) {
  const chips = options.map(optionOf);
  const chip = (option: Option<Value>) => (
    <Chip
      key={option.value}
      strong
      title={option.label}
      selected={option.value === value}
      onPress={() => onChange(option.value)}
    />
  );
  return sideways ? (
    <ChoiceStrip
      role="group"
      aria-label={t(label)}
      chosen={chips.findIndex((option) => option.value === value)}
      style={styles.line}
      contentContainerStyle={styles.lineContent}
    >
      {chips.map(chip)}
    </ChoiceStrip>
  ) : (
    <Wrap label={label}>{chips.map(chip)}</Wrap>
  );
}

/** Any number of several, in the order in which they were chosen. */
export function ChipChoices<Value extends string>({
  label,
  options,
  values,
  notranslate,
  onChange,
}: RowProps<Value> & { notranslate?: boolean; values: readonly Value[]; onChange: (values: Value[]) => void }) {
  return (
    <Wrap label={label}>
      {options.map(optionOf).map(({ value, label: title }) => {
        const chosen = values.includes(value);
        return (
          <Chip
            key={value}
            title={title}
            notranslate={notranslate}
            selected={chosen}
            onPress={() => onChange(chosen ? values.filter((one) => one !== value) : [...values, value])}
          >
            <Ionicons name={chosen ? 'checkmark' : 'add'} size={16} color={chosen ? D.primary : D.textSecondary} />
          </Chip>
        );
      })}
    </Wrap>
  );
}

const Wrap = ({ label, children }: PropsWithChildren<{ label: string }>) => (
  <View role="group" aria-label={t(label)} style={styles.wrap}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm },
  line: { flexGrow: 0, marginHorizontal: -D.space.lg },
  lineContent: { gap: D.space.sm, paddingHorizontal: D.space.lg },
});
