import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { type ColorMatrixFilter, VIDEO_FILTERS } from './looks';

interface VideoLookRowProps {
  selected: ColorMatrixFilter;
  onSelect: (look: ColorMatrixFilter) => void;
}

/** The looks of a clip. It lays itself over the bottom edge of its parent. */
export function VideoLookRow({ selected, onSelect }: VideoLookRowProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom + 12 }]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {VIDEO_FILTERS.map((look) => {
          const chosen = look.id === selected.id;
          return (
            <Pressable
              key={look.id}
              role="radio"
              aria-checked={chosen}
              hitSlop={7}
              style={[styles.chip, !chosen && styles.dimmed]}
              onPress={() => onSelect(look)}
            >
              <View style={[styles.disc, chosen && styles.ring]} />
              <Text notranslate style={styles.name}>
                {look.name}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', start: 0, end: 0, bottom: 0, paddingTop: 12, backgroundColor: V.background },
  chip: { alignItems: 'center', gap: 6, marginHorizontal: 10 },
  dimmed: { opacity: 0.6 },
  disc: { width: 54, height: 54, borderRadius: 27, backgroundColor: '#333' },
  ring: { borderWidth: 2, borderColor: fixedColor('#fff') },
  name: { fontSize: 12, color: V.text },
});
