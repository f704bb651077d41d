import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { Sheet } from '#/ui/Sheet';
import { type Range, RangeSlider, seconds } from '../canvas/RangeSlider';

const LONGEST = 60;

/** The sheet of the timer and of the volume. A render takes neither, so its range goes nowhere. */
export function RangeSheet({ label, onClose }: { label: string; onClose: () => void }) {
  const [range, setRange] = useState<Range>([0, LONGEST]);
  return (
    <Sheet visible label={label} scrolls={false} onClose={onClose}>
      <View style={styles.head}>
        <Pressable role="button" hitSlop={12} onPress={onClose}>
          <Text style={styles.cancel}>Cancel</Text>
        </Pressable>
        <Pressable role="button" hitSlop={12} onPress={onClose}>
          <Text style={D.font.title}>Done</Text>
        </Pressable>
      </View>
      <View style={styles.body}>
        <Text notranslate style={styles.range}>
          {leftToRight(range.map(seconds).join(' - '))}
        </Text>
        <RangeSlider range={range} max={LONGEST} color="#FFD700" onChange={setRange} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: D.space.xl, paddingVertical: 10 },
  cancel: { fontSize: 17, color: D.textSecondary },
  body: { height: 150, justifyContent: 'center', gap: D.space.lg },
  range: { ...D.font.title, fontSize: 20, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
