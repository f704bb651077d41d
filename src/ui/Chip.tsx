import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

interface ChipProps extends PropsWithChildren {
  title: string;
  /** The title is a name or an amount. */
  notranslate?: boolean;
  selected?: boolean;
  /** Selected, it has the full colour in place of a tint. */
  strong?: boolean;
  /** That colour. */
  accent?: string;
  disabled?: boolean;
  onPress: () => void;
}

export function Chip({
  title,
  notranslate,
  selected,
  strong,
  accent = D.primary,
  disabled,
  onPress,
  children,
}: ChipProps) {
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={selected}
      hitSlop={4}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        selected && (strong ? { backgroundColor: accent } : styles.selected),
        (pressed || disabled) && { opacity: 0.7 },
      ]}
    >
      <Text
        notranslate={notranslate}
        style={[styles.text, selected && { color: strong ? D.onPrimary : D.onPrimarySoft }]}
      >
        {title}
      </Text>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: D.radius.pill,
    backgroundColor: D.fill,
  },
  selected: { backgroundColor: D.primarySoft },
  text: { fontSize: 14, fontWeight: '600', color: D.text },
});
