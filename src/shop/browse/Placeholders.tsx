import { type DimensionValue, StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Pulse } from '#/ui/Pulse';
import { CARD_PADDING } from './ProductCard';

const CARDS = Array.from({ length: 18 }, (_, index) => index);

/** Grey cards where the products will stand. */
export const Placeholders = ({ columns }: { columns: number }) => (
  <Pulse>
    <View style={styles.grid}>
      {CARDS.map((card) => (
        <Loaderscreen key={card} width={`${99.9 / columns}%`} />
      ))}
    </View>
  </Pulse>
);

const Loaderscreen = ({ width }: { width: DimensionValue }) => (
  <View style={[styles.card, { width }]}>
    <View style={styles.picture} />
    <View style={[styles.bar, { width: '70%', height: 14 }]} />
    <View style={[styles.bar, { width: '40%' }]} />
    <View style={[styles.bar, { width: '60%' }]} />
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: D.space.lg - CARD_PADDING },
  card: { gap: 6, padding: CARD_PADDING, paddingBottom: D.space.md },
  picture: { aspectRatio: 1, borderRadius: D.radius.lg, backgroundColor: D.fill },
  bar: { height: 12, borderRadius: 4, backgroundColor: D.fill },
});
