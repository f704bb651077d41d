import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '../IconButton';

export interface SmallButtonProps {
  title: string;
  icon?: IconName;
  /** Grey, for what isn't the main thing to do. */
  muted?: boolean;
  /** A spinner stands in the title's place, and presses are ignored. */
  loading?: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The button of a row, a card or a profile's header. Forms have `Button`. */
export function SmallButton({ title, icon, muted, loading, disabled, onPress, style }: SmallButtonProps) {
  const ink = muted ? D.text : D.onPrimary;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(title)}
      aria-busy={loading}
      disabled={disabled || loading}
      hitSlop={5}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.button, muted && styles.muted, pressed && styles.pressed, style]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={ink} />
      ) : (
        <>
          {icon ? <Ionicons name={icon} size={16} color={ink} /> : null}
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
    minHeight: 34,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: D.radius.md,
    backgroundColor: D.primary,
  },
  muted: { backgroundColor: D.fill },
  pressed: { opacity: 0.7 },
  title: { ...D.font.action, flexShrink: 1 },
});
