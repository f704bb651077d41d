import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Canvas } from '#/platform/canvas/Canvas';
import type { Picture } from '#/platform/canvas/scene';
import { type ColorMatrixFilter, PHOTO_FILTERS } from './looks';

interface FilterStripProps {
  photo: Picture;
  selected: ColorMatrixFilter;
  onSelect: (look: ColorMatrixFilter) => void;
}

const SIDE = 65;
const CHOSEN = '#007AFF';

const Preview = ({ photo, matrix }: { photo: Picture; matrix: number[] }) => (
  <Canvas scene={{ width: SIDE, height: SIDE, photo, matrix }} />
);

/** The photo through each of its looks. */
export const FilterStrip = ({ photo, selected, onSelect }: FilterStripProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {PHOTO_FILTERS.map((look) => {
      const chosen = look.id === selected.id;
      return (
        <Pressable
          key={look.id}
          role="radio"
          aria-checked={chosen}
          style={styles.option}
          onPress={() => onSelect(look)}
        >
          <View style={styles.box}>
            <Preview photo={photo} matrix={look.matrix} />
            {chosen ? <View style={styles.ring} /> : null}
          </View>
          <Text numberOfLines={1} style={[styles.name, chosen && styles.chosenName]}>
            {look.name}
          </Text>
        </Pressable>
      );
    })}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingHorizontal: 2 },
  option: { alignItems: 'center', gap: 6, marginHorizontal: 3 },
  box: { width: SIDE, height: SIDE, borderRadius: 12, overflow: 'hidden', backgroundColor: '#111' },
  ring: { ...StyleSheet.absoluteFill, borderRadius: 12, borderWidth: 2, borderColor: CHOSEN },
  name: { fontSize: 11, color: '#ccc' },
  chosenName: { fontWeight: '700', color: CHOSEN },
});
