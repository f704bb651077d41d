import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { money } from './money';
import type { PaymentMethod } from './payments';
import type { DeliveryOption } from './totals';

/** The border and the ground of the chosen row. */
interface Tint {
  line: string;
  fill: string;
}

const blue: Tint = { line: D.primary, fill: D.primarySoft };

interface ChoicesProps<Row> {
  rows: Row[];
  chosen?: Row;
  onChoose: (row: Row) => void;
  tint?: Tint;
}

export const DeliveryOptions = ({ rows, chosen, onChoose, tint }: ChoicesProps<DeliveryOption>) => (
  <View role="radiogroup" style={styles.group}>
    {rows.map((row) => (
      <Choice key={row.id} selected={row.id === chosen?.id} tint={tint} onPress={() => onChoose(row)}>
        <View style={styles.texts}>
          <Text style={D.font.name}>{row.type}</Text>
          <Text style={D.font.meta}>{row.duration}</Text>
        </View>
        <Text style={D.font.name}>{money(row.cost)}</Text>
      </Choice>
    ))}
  </View>
);

export const PaymentMethods = ({ rows, chosen, onChoose, tint }: ChoicesProps<PaymentMethod>) => (
  <View role="radiogroup" style={styles.group}>
    {rows.map((row) => (
      <Choice key={row.method} selected={row.method === chosen?.method} tint={tint} onPress={() => onChoose(row)}>
        <View style={styles.texts}>
          <Text style={D.font.name}>{row.label}</Text>
        </View>
        <Ionicons name={row.icon} size={24} color={D.textSecondary} />
      </Choice>
    ))}
  </View>
);

interface ChoiceProps extends PropsWithChildren {
  selected: boolean;
  tint?: Tint;
  onPress: () => void;
}

const Choice = ({ selected, tint = blue, onPress, children }: ChoiceProps) => (
  <Pressable
    role="radio"
    aria-checked={selected}
    onPress={onPress}
    style={({ pressed }) => [
      styles.row,
      selected ? { borderColor: tint.line, backgroundColor: tint.fill } : pressed && { backgroundColor: D.page },
    ]}
  >
    <Ionicons
      name={selected ? 'radio-button-on' : 'radio-button-off'}
      size={22}
      color={selected ? tint.line : D.textTertiary}
    />
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  group: { gap: D.space.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 56,
    paddingHorizontal: D.space.md,
    paddingVertical: D.space.sm,
    borderWidth: 1,
    borderColor: D.divider,
    borderRadius: D.radius.lg,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
});
