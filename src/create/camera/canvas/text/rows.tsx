import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';

/** Choices side by side above the keyboard, which stays up when one is pressed. */
export const ChoiceRow = ({ children }: PropsWithChildren) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="always"
    style={styles.row}
    contentContainerStyle={styles.choices}
  >
    {children}
  </ScrollView>
);

interface Choice {
  chosen: boolean;
  onPress: () => void;
}

/** One colour, or a gradient of two. */
export const Swatch = ({
  from,
  to = from,
  size,
  chosen,
  onPress,
}: Choice & { from: string; to?: string; size: number }) => (
  <Pressable role="radio" aria-label={from} aria-checked={chosen} hitSlop={5} onPress={onPress}>
    <LinearGradient
      colors={[fixedColor(from), fixedColor(to)]}
      style={[styles.swatch, { width: size, height: size }, chosen && styles.ring]}
    />
  </Pressable>
);

interface FontPillProps extends Choice {
  label: string;
  family?: string;
  /** Of the chosen one. */
  fill: string;
  ink: string;
}

export const FontPill = ({ label, family, fill, ink, chosen, onPress }: FontPillProps) => (
  <Pressable
    role="radio"
    aria-checked={chosen}
    style={[styles.pill, chosen && { backgroundColor: fixedColor(fill) }]}
    onPress={onPress}
  >
    <Text notranslate style={[styles.label, { fontFamily: family }, chosen && { color: fixedColor(ink) }]}>
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  choices: { alignItems: 'center', gap: 10, paddingHorizontal: V.space.lg, paddingVertical: V.space.sm },
  swatch: { borderRadius: V.radius.pill, overflow: 'hidden', borderWidth: 1, borderColor: 'rgba(255,255,255,0.3)' },
  ring: { outlineStyle: 'solid', outlineWidth: 2, outlineOffset: 2, outlineColor: '#fff' },
  pill: { height: 36, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 18, backgroundColor: '#333' },
  label: { fontSize: 15, color: V.text },
});
