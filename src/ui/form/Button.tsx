import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '../IconButton';
import { type FormColors, formColors } from './colors';

/** The filled kinds beside the primary one. */
const tints = {
  soft: { fill: D.primarySoft, pressed: '#D6E8FC', ink: D.onPrimarySoft },
  grey: { fill: D.fill, pressed: D.fillPressed, ink: D.text },
  danger: { fill: D.dangerSoft, pressed: '#FBDDE1', ink: D.onDangerSoft },
};

const lookOf = (variant: NonNullable<ButtonProps['variant']>, colors: FormColors) =>
  ({
    ...tints,
    primary: { fill: colors.accent, pressed: colors.accentPressed, ink: colors.onAccent },
    outline: { fill: 'transparent', pressed: colors.pressed, ink: colors.accent },
    plain: { fill: 'transparent', pressed: colors.pressed, ink: colors.text },
  })[variant];

interface ButtonProps {
  title: string;
  /** For screen readers, where the title leaves too much open. */
  label?: string;
  icon?: IconName;
  onPress?: () => void;
  disabled?: boolean;
  /** A spinner stands in the title's place, and presses are ignored. */
  loading?: boolean;
  variant?: 'primary' | 'outline' | 'plain' | keyof typeof tints;
  /** Smaller, for rows and cards. */
  compact?: boolean;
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
  compact,
  colors = formColors,
  style,
}: ButtonProps) {
  const look = lookOf(variant, colors);
  const filled = variant !== 'outline' && variant !== 'plain';
  // Android keeps a button off until it hears a plain no.
  const off = Boolean(disabled || loading);
  const border = variant === 'outline' ? colors.accent : colors.border;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      aria-busy={loading}
      disabled={off}
      hitSlop={compact ? 4 : undefined}
      // Or Android dims the title and its ground each by itself, and nobody can read it.
      needsOffscreenAlphaCompositing
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        compact && styles.compact,
        { backgroundColor: pressed ? look.pressed : look.fill },
        !filled && { borderWidth: 1, borderColor: border },
        filled && off && styles.dimmed,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator color={filled ? look.ink : colors.accent} />
      ) : (
        <>
          {icon ? <Ionicons name={icon} size={compact ? 15 : 18} color={look.ink} /> : null}
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.title, compact && styles.smallTitle, { color: look.ink }]}
          >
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
  compact: { height: 36, minWidth: 64, gap: 6, paddingHorizontal: 14 },
  dimmed: { opacity: 0.45 },
  title: { flexShrink: 1, fontSize: 16, fontWeight: '600' },
  smallTitle: { fontSize: 13 },
});
