import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Footer } from '#/ui/Footer';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';

// What the filters of all verticals are made of.

export const FilterRow = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.row}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

interface Bound {
  label: string;
  value: string;
  onChange: (text: string) => void;
}

/** A lower and an upper bound of what `title` names. */
export function Bounds({ title, unit, from, to }: { title: string; unit?: string; from: Bound; to: Bound }) {
  const box = ({ label, value, onChange }: Bound) => (
    <View style={styles.box}>
      <Field
        label={label}
        accessibilityLabel={`${t(title)}: ${t(label)}`}
        keyboardType="numeric"
        maxLength={12}
        selectTextOnFocus
        value={value}
        onChangeText={onChange}
        style={!!unit && styles.besideUnit}
      />
      {unit ? <Text style={styles.unit}>{unit}</Text> : null}
    </View>
  );
  return (
    <View style={styles.bounds}>
      {box(from)}
      <Text style={D.font.meta}>—</Text>
      {box(to)}
    </View>
  );
}

/** The button that stays in view below a filter. */
export const FilterFooter = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Footer>
    <Button title={title} onPress={onPress} />
  </Footer>
);

const styles = StyleSheet.create({
  row: { gap: 10, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
  title: { ...D.font.name, fontSize: 16, fontWeight: '700' },
  bounds: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm },
  box: { flex: 1 },
  besideUnit: { marginEnd: 26 },
  unit: { ...D.font.tiny, position: 'absolute', end: 12, bottom: 13, pointerEvents: 'none' },
});
