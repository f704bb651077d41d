import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AlertText } from '../AlertText';
import type { FormColors } from './colors';

/** The label of a field: in the middle while the field is empty, at the top otherwise. Screen readers hear it from the field itself. */
export function FloatingLabel({
  label,
  raised,
  error,
  colors,
}: {
  label: string;
  raised: boolean;
  error?: string;
  colors: FormColors;
}) {
  return (
    <View aria-hidden pointerEvents="none" style={[styles.label, raised ? styles.raised : styles.resting]}>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={raised ? 1.1 : undefined}
        style={[raised ? styles.small : styles.large, { color: error ? colors.error : colors.label }]}
      >
        {label}
      </Text>
    </View>
  );
}

/** What stands under a field that was refused. */
export function ErrorRow({ children, colors }: { children: string; colors: FormColors }) {
  return (
    <View style={styles.errorRow}>
      <Ionicons name="alert-circle" size={16} color={colors.error} />
      <AlertText style={[styles.error, { color: colors.error }]}>{children}</AlertText>
    </View>
  );
}

export const frame = StyleSheet.create({
  frame: { minHeight: 58, borderWidth: 1, borderRadius: 12, paddingHorizontal: 14, justifyContent: 'flex-end' },
  content: { flexDirection: 'row', alignItems: 'center', minHeight: 26, marginBottom: 7 },
});

const styles = StyleSheet.create({
  label: { position: 'absolute', start: 14, end: 14 },
  // As high as a field of one line: in a taller one it stays where the text begins.
  resting: { top: 0, height: 56, justifyContent: 'center' },
  raised: { top: 8 },
  large: { fontSize: 16 },
  small: { fontSize: 12 },
  errorRow: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6, paddingHorizontal: D.space.xs },
  error: { flex: 1, fontSize: 13, lineHeight: 18 },
});
