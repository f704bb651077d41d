import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { IconName } from './IconButton';

interface NavRowProps {
  title: string;
  subtitle?: string;
  /** The subtitle is a name, or already in the user's language. */
  notranslate?: boolean;
  /** For screen readers, in the user's language. */
  label?: string;
  icon?: IconName;
  iconColor?: string;
  onPress?: () => void;
  disabled?: boolean;
  destructive?: boolean;
  /** In place of the chevron; null for nothing. */
  end?: ReactNode;
}

/** One row of a menu. */
export function NavRow({
  title,
  subtitle,
  notranslate,
  label,
  icon,
  iconColor = D.text,
  onPress,
  disabled,
  destructive,
  end,
}: NavRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
    >
      {icon ? (
        <View style={styles.disc}>
          <Ionicons name={icon} size={20} color={destructive ? D.danger : iconColor} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <Text style={[styles.title, destructive && { color: D.danger }]}>{title}</Text>
        {subtitle ? (
          <Text notranslate={notranslate} numberOfLines={2} style={styles.subtitle}>
            {subtitle}
          </Text>
        ) : null}
      </View>
      {end === undefined ? <Ionicons name="chevron-forward" size={18} color={D.textTertiary} /> : end}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 60,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.page,
  },
  texts: { flex: 1 },
  title: { ...D.font.name },
  subtitle: { ...D.font.meta, marginTop: 2 },
});
