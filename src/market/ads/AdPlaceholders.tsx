import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Pulse } from '#/ui/Pulse';
import { type CardShape, pictureShapes } from './AdCard';

/** Stands in for an `AdCard` that is still loading. */
export const ShimmerCard = ({ shape, style }: { shape: CardShape; style?: StyleProp<ViewStyle> }) => (
  <View style={[shape === 'row' && styles.row, style]}>
    <View style={[styles.picture, pictureShapes[shape]]} />
    <View style={shape === 'row' && styles.beside}>
      <View style={[styles.bar, { width: '70%' }]} />
      <View style={[styles.bar, { width: '40%' }]} />
      <View style={[styles.bar, { width: '60%' }]} />
    </View>
  </View>
);

/** In place of a list of cards. */
export const AdPlaceholders = ({ shape, columns, count }: { shape: CardShape; columns: number; count: number }) => (
  <Pulse>
    <View style={styles.grid}>
      {Array.from({ length: count }, (_, index) => (
        <ShimmerCard key={index} shape={shape} style={cellOf(columns)} />
      ))}
    </View>
  </Pulse>
);

/** Half the gap between two cards; a line of cells keeps `CELL_EDGE` free at both ends. */
const GUTTER = 5;
export const CELL_EDGE = D.space.lg - GUTTER;

/** A card's place in a line of `columns`. */
export const cellOf = (columns: number): ViewStyle => ({
  width: `${100 / columns}%`,
  paddingHorizontal: GUTTER,
  paddingVertical: D.space.sm,
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: CELL_EDGE },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  beside: { flex: 1 },
  picture: { borderRadius: D.radius.lg, backgroundColor: D.fill },
  bar: { height: 11, marginTop: 8, borderRadius: 6, backgroundColor: D.fill },
});
