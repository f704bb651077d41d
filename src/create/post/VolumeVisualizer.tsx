import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

const SIZES = [13, 15, 18, 20, 23, 25, 28, 30];

/** Eight steps for a text's size. It opens at the first, and says nothing until one is tapped. */
export function VolumeVisualizer({ onChange }: { onChange?: (size: number) => void }) {
  const [selected, setSelected] = useState(0);
  return (
    <View style={styles.box}>
      <Text style={[styles.label, { fontSize: SIZES[selected] }]}>{`Font Size: ${SIZES[selected]}`}</Text>
      <View style={styles.bars}>
        {SIZES.map((size, step) => (
          <Pressable
            key={size}
            accessibilityRole="button"
            accessibilityLabel={t('Font Size: {{n}}', { n: size })}
            aria-selected={step === selected}
            onPress={() => {
              setSelected(step);
              onChange?.(size);
            }}
            style={styles.step}
          >
            <View
              style={[styles.bar, { height: 13 + 5 * step, backgroundColor: step <= selected ? '#007bff' : '#ccc' }]}
            />
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: D.space.sm, borderRadius: D.radius.lg, backgroundColor: D.page },
  // As high as the largest size needs, so that the bars stay under the finger.
  label: { lineHeight: 40, color: D.text },
  bars: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center' },
  step: { flex: 1, maxWidth: 32, height: 52, alignItems: 'center', justifyContent: 'flex-end' },
  bar: { width: 10, borderRadius: 3 },
});
