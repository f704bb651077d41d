import { Image } from 'expo-image';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import affiliate from '#/assets/shopping/affilate.jpg';
import specialOffer from '#/assets/shopping/coin20percentoff.jpg';
import freeDelivery from '#/assets/shopping/freedelivery.jpg';
import gift from '#/assets/shopping/giftlook.jpg';
import newArrivals from '#/assets/shopping/new_arrivals.jpg';
import { DodovuPalette as D } from '#/core/theme/palette';

/** A tile that `opens` does so for the showcase group of its own name. */
const tiles = [
  { label: 'Special Offer', picture: specialOffer, width: 150 },
  { label: 'Free Delivery', picture: freeDelivery, opens: true },
  { label: 'New Arrivals', picture: newArrivals, opens: true },
  { label: 'Gift Item', picture: gift, opens: true },
  { label: 'Affilate', picture: affiliate },
];

export const Offerlist = ({ onOpen }: { onOpen: (group: string) => void }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.tiles}
  >
    {tiles.map(({ label, picture, width = 92, opens }) => (
      <Pressable
        key={label}
        accessibilityRole={opens ? 'button' : undefined}
        disabled={!opens}
        onPress={() => onOpen(label)}
        style={({ pressed }) => [{ width }, pressed && { opacity: 0.7 }]}
      >
        <Image source={picture} style={[styles.picture, { width }]} />
        <Text numberOfLines={2} style={styles.label}>
          {label}
        </Text>
      </Pressable>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  tiles: { gap: 10, paddingHorizontal: D.space.lg },
  picture: { height: 92, borderRadius: D.radius.lg },
  label: { fontSize: 12, fontWeight: '600', color: D.text, textAlign: 'center', marginTop: 6 },
});
