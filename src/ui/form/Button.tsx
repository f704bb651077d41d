import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '../IconButton';
import { type FormColors, formColors } from './colors';

interface ButtonProps {
  title: string;
  /** For screen readers, where the title leaves too much open. */
  label?: string;
  icon?: IconName;
  onPress?: () => void;
  disabled?: boolean;
  /** A spinner stands in the title's place, and presses are ignored. */
  loading?: boolean;
  variant?: 'primary' | 'outline' | 'plain';
  colors?: FormColors;
  style?: StyleProp<ViewStyle>;
}

export function Button({
  title,
  label = title,
  icon,
  onPress,
  disabled,
  loading,
  variant = 'primary',
  colors = formColors,
  style,
}: ButtonProps) {
  const primary = variant === 'primary';
  const off = disabled || loading;
  const ink = primary ? colors.onAccent : variant === 'outline' ? colors.accent : colors.text;
  const background = (pressed: boolean) =>
    primary ? (pressed ? colors.accentPressed : colors.accent) : pressed ? colors.pressed : 'transparent';
  const border = variant === 'outline' ? colors.accent : colors.border;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      aria-busy={loading}
      disabled={off}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: background(pressed) },
        !primary && { borderWidth: 1, borderColor: border },
        primary && off && styles.dimmed,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator color={primary ? colors.onAccent : colors.accent} />
      ) : (
        <>
          {icon ? <Ionicons name={icon} size={18} color={ink} /> : null}
          <Text numberOfLines={1} style={[styles.title, { color: ink }]}>
            {title}
          </Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 44,
    minWidth: 100,
    borderRadius: 22,
    paddingHorizontal: D.space.md,
    flexDirection: 'row',
    gap: D.space.sm,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.45 },
  title: { fontSize: 16, fontWeight: '600' },
});
