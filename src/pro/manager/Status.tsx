import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AMBER, RED } from '../kit/Card';

const states = new Map<string, [label: string, color: string]>([
  ['DRAFT', ['Draft', D.textSecondary]],
  ['PENDING_REVIEW', ['In review', AMBER]],
  ['ACTIVE', ['Active', D.online]],
  ['PAUSED', ['Paused', D.textSecondary]],
  ['COMPLETED', ['Finished', D.textSecondary]],
  ['REJECTED', ['Rejected', RED]],
  ['ARCHIVED', ['Archived', D.textTertiary]],
  ['BILLING_HOLD', ['Payment needed', RED]],
]);

/** A campaign's state in its colour, by its label unless `text` is given. */
export function Status({ status, text }: { status: string; text?: string }) {
  const [label, listed] = states.get(status) ?? [status, D.textSecondary];
  // What is archived steps back among others, not on its own page.
  const color = text && listed === D.textTertiary ? D.textSecondary : listed;
  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text style={[styles.label, { color }]}>{text ?? label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { fontSize: 13, fontWeight: '700' },
});
