import type { ComponentProps } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Badge } from './Badge';
import { Chip } from './Chip';
import { ChoiceStrip } from './ChoiceStrip';

interface TabsProps<Key extends string> {
  tabs: readonly { key: Key; label: string }[];
  value: Key;
  onChange: (key: Key) => void;
  badges?: Partial<Record<Key, number>>;
  /** Pills, or words that share the width with a line under the chosen one. */
  variant?: 'pills' | 'line';
  /** The chosen pill has the full colour. */
  strong?: boolean;
  /** Of the chosen word and its line, or of a strong pill. */
  accent?: string;
  /** The labels of the pills are names. */
  notranslate?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A row of tabs, which scrolls sideways where it doesn't fit. */
export function Tabs<Key extends string>({
  tabs,
  value,
  onChange,
  badges,
  variant = 'pills',
  strong,
  accent,
  notranslate,
  style,
}: TabsProps<Key>) {
  const Tab = variant === 'pills' ? Chip : LineTab;
  return (
    <ChoiceStrip
      chosen={tabs.findIndex(({ key }) => key === value)}
      itemStyle={variant === 'line' && styles.share}
      style={[styles.row, style]}
      contentContainerStyle={styles[variant]}
    >
      {tabs.map(({ key, label }) => (
        <Tab
          key={key}
          title={label}
          selected={key === value}
          strong={strong}
          accent={accent}
          notranslate={notranslate}
          onPress={() => onChange(key)}
        >
          <Badge count={badges?.[key]} />
        </Tab>
      ))}
    </ChoiceStrip>
  );
}

const LineTab = ({ title, selected, accent = D.primary, onPress, children }: ComponentProps<typeof Chip>) => (
  <Pressable
    accessibilityRole="button"
    aria-selected={selected}
    onPress={onPress}
    style={({ pressed }) => [
      styles.tab,
      selected && { borderBottomColor: accent },
      pressed && { backgroundColor: D.page },
    ]}
  >
    <Text style={[D.font.action, selected && { color: accent }]}>{title}</Text>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  pills: { alignItems: 'center', gap: D.space.sm, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  line: { flexGrow: 1, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: D.divider },
  share: { flexGrow: 1 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 46,
    paddingHorizontal: D.space.md,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
});
