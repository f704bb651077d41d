import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

interface Counter {
  label: string;
  /** Blank while it isn't known. */
  value: number | undefined;
  onPress?: () => void;
}

/** Numbers side by side, each with its word below. */
export function Counters({
  counters,
  sizes = [17, 12],
}: {
  counters: Counter[];
  sizes?: [value: number, label: number];
}) {
  return (
    <View style={styles.row}>
      {counters.map(({ label, value, onPress }) => (
        <Pressable
          key={label}
          accessibilityRole={onPress && 'button'}
          disabled={!onPress}
          onPress={onPress}
          style={({ pressed }) => [styles.counter, pressed && { backgroundColor: D.page }]}
        >
          <Text notranslate numberOfLines={1} style={[styles.value, { fontSize: sizes[0] }]}>
            {value?.toLocaleString('en')}
          </Text>
          <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={[D.font.meta, { fontSize: sizes[1] }]}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  counter: { flex: 1, alignItems: 'center', paddingVertical: 6, borderRadius: D.radius.md },
  value: { ...D.font.title, minHeight: 22, lineHeight: 22 },
});
