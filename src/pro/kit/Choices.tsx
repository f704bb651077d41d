import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Chip } from '#/ui/Chip';
import type { IconName } from '#/ui/IconButton';
import { Hint, layout, Wrap } from './Card';

interface FrameProps extends PropsWithChildren {
  selected: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A card to choose, with a radio mark at its end. */
export function ChoiceFrame({ selected, disabled, onPress, children }: FrameProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.card, selected && styles.selected, (pressed || disabled) && styles.dimmed]}
    >
      {children}
      <Ionicons
        name={selected ? 'radio-button-on' : 'radio-button-off'}
        size={22}
        color={selected ? D.primary : D.textTertiary}
      />
    </Pressable>
  );
}

export function Choice({
  title,
  hint,
  icon,
  ...frame
}: FrameProps & { title: string; hint?: string; icon?: IconName }) {
  return (
    <ChoiceFrame {...frame}>
      {icon ? <Ionicons name={icon} size={24} color={frame.selected ? D.primary : D.textSecondary} /> : null}
      <View style={layout.grow}>
        <Text style={D.font.name}>{title}</Text>
        {hint ? <Hint>{hint}</Hint> : null}
      </View>
    </ChoiceFrame>
  );
}

interface ChipsProps<Key extends string> {
  /** By key, in the order shown. */
  labels: Record<Key, string>;
  value: string;
  /** On the page’s grey a tint would not show. */
  strong?: boolean;
  onChange: (key: Key) => void;
}

/** One of several: a press chooses, and never clears. */
export function Chips<Key extends string>({ labels, value, strong, onChange }: ChipsProps<Key>) {
  return (
    <Wrap>
      {(Object.keys(labels) as Key[]).map((key) => (
        <Chip key={key} strong={strong} title={labels[key]} selected={key === value} onPress={() => onChange(key)} />
      ))}
    </Wrap>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 60,
    padding: D.space.md,
    borderWidth: 1,
    borderColor: D.divider,
    borderRadius: D.radius.lg,
    backgroundColor: D.surface,
  },
  selected: { borderColor: D.primary, backgroundColor: D.primarySoft },
  dimmed: { opacity: 0.6 },
});
