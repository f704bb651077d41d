import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

interface AmountRowProps {
  label: string;
  amount: string;
  /** The total stands out, and what is taken off is green. */
  kind?: 'total' | 'saving';
}

/** One row of a bill. */
export const AmountRow = ({ label, amount, kind }: AmountRowProps) => (
  <View style={styles.row}>
    <Text style={[styles.label, kind === 'total' && styles.total]}>{label}</Text>
    <Text style={[styles.amount, kind && styles[kind]]}>{amount}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: D.space.md },
  label: { ...D.font.body, flexShrink: 1, color: D.textSecondary },
  amount: { ...D.font.body, flexShrink: 0 },
  total: { ...D.font.title, lineHeight: 24 },
  saving: { color: D.online, fontWeight: '600' },
});
