import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, PropsWithChildren } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

export type IconName = ComponentProps<typeof Ionicons>['name'];

/** `children` lie over the icon, as a badge does. */
interface IconButtonProps extends PropsWithChildren {
  icon: IconName;
  /** What it does, in English, for screen readers. */
  label: string;
  onPress?: (event: GestureResponderEvent) => void;
  size?: number;
  color?: string;
  /** The width of a round area around the icon. Without it the button is as large as its icon. */
  disc?: number;
  /** The colour of that area. */
  fill?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What a finger needs. */
const TOUCH = 44;

export function IconButton({
  icon,
  label,
  onPress,
  size = 24,
  color = D.text,
  disc,
  fill,
  disabled,
  style,
  children,
}: IconButtonProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      hitSlop={Math.max(0, (TOUCH - (disc ?? size)) / 2)}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        !!disc && { width: disc, height: disc, borderRadius: disc / 2, backgroundColor: fill },
        (pressed || disabled) && styles.dimmed,
        style,
      ]}
    >
      <Ionicons name={icon} size={size} color={color} />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
});
