import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { t } from '#/i18n/t';
import type { IconName } from '../IconButton';
import { type FormColors, formColors } from './colors';
import { ErrorRow, FloatingLabel, frame } from './Frame';

interface SelectFieldProps {
  label: string;
  value?: string;
  /** Stands there until something is chosen. */
  placeholder?: string;
  onPress: () => void;
  error?: string;
  icon?: IconName;
  colors?: FormColors;
}

/** Looks like a field and opens something to choose from. */
export function SelectField({
  label,
  value,
  placeholder,
  onPress,
  error,
  icon = 'calendar-outline',
  colors = formColors,
}: SelectFieldProps) {
  const shown = value || placeholder;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={shown ? `${t(label)}: ${t(shown)}` : t(label)}
        onPress={onPress}
        style={({ pressed }) => [
          frame.frame,
          { backgroundColor: pressed ? '#F7F8FA' : colors.field, borderColor: error ? colors.error : colors.border },
        ]}
      >
        <FloatingLabel label={label} raised={!!shown} error={error} colors={colors} />
        <View style={frame.content}>
          <Text numberOfLines={1} style={[styles.value, { color: value ? colors.text : colors.hint }]}>
            {shown || ' '}
          </Text>
        </View>
        <View pointerEvents="none" style={styles.icon}>
          <Ionicons name={icon} size={20} color={colors.label} />
        </View>
      </Pressable>
      {error ? <ErrorRow colors={colors}>{error}</ErrorRow> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  value: { flex: 1, fontSize: 16, marginEnd: 28 },
  icon: { position: 'absolute', end: 14, top: 0, bottom: 0, justifyContent: 'center' },
});
