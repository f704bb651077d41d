import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { IconName } from '../IconButton';

interface OptionRowProps {
  label: string;
  /** A second line. */
  hint?: string;
  icon?: IconName;
  /** Its texts are names, or already in the user's language. */
  notranslate?: boolean;
  selected: boolean;
  /** It was chosen, and that takes a while. */
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** One of several rows to choose from. */
export function OptionRow({ label, hint, icon, notranslate, selected, busy, disabled, onPress }: OptionRowProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, selected ? styles.selected : pressed && styles.pressed]}
    >
      {icon ? <Ionicons name={icon} size={22} color={D.text} /> : null}
      <View style={styles.texts}>
        <Text notranslate={notranslate} style={styles.label}>
          {label}
        </Text>
        {hint ? (
          <Text notranslate={notranslate} style={styles.hint}>
            {hint}
          </Text>
        ) : null}
      </View>
      {busy ? (
        <ActivityIndicator size="small" color={D.primary} />
      ) : (
        <Ionicons
          name={selected ? 'radio-button-on' : 'radio-button-off'}
          size={22}
          color={selected ? D.primary : D.divider}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 56,
    marginHorizontal: D.space.sm,
    paddingHorizontal: D.space.md,
    paddingVertical: D.space.sm,
    borderRadius: D.radius.lg,
  },
  selected: { backgroundColor: D.primarySoft },
  pressed: { backgroundColor: D.page },
  texts: { flex: 1 },
  label: { ...D.font.name, fontSize: 16 },
  hint: { ...D.font.meta, marginTop: 1 },
});
