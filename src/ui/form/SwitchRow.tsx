import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '../IconButton';

interface SwitchRowProps {
  title: string;
  /** For screen readers, in place of the title. */
  label?: string;
  subtitle?: string;
  icon?: IconName;
  value: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
  /** Its colour while it is on. */
  accent?: string;
}

/** A setting that is on or off; the whole row switches it. */
export function SwitchRow({
  title,
  label = title,
  subtitle,
  icon,
  value,
  onChange,
  disabled,
  accent = D.primary,
}: SwitchRowProps) {
  const [place] = useState(() => new Animated.Value(value ? 1 : 0));
  useEffect(() => {
    Animated.timing(place, { toValue: value ? 1 : 0, duration: 140, useNativeDriver: false }).start();
  }, [place, value]);
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={t(label)}
      accessibilityState={{ checked: value, disabled }}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }, disabled && { opacity: 0.5 }]}
    >
      {icon ? <Ionicons name={icon} size={22} color={D.textSecondary} /> : null}
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      <View style={[styles.track, { backgroundColor: value ? accent : D.divider }]}>
        <Animated.View
          style={[styles.thumb, { marginStart: place.interpolate({ inputRange: [0, 1], outputRange: [2, 20] }) }]}
        />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 54,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1 },
  title: { ...D.font.name },
  subtitle: { ...D.font.meta, marginTop: 2 },
  track: { width: 46, height: 28, borderRadius: 14, justifyContent: 'center' },
  thumb: {
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: fixedColor('#FFFFFF'),
    boxShadow: '0 1px 3px rgba(0,0,0,0.3)',
  },
});
