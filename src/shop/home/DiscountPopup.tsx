import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { StyleSheet, Text, View } from 'react-native';
import flash from '#/assets/shopping/deal_flash.jpg';
import pair from '#/assets/shopping/deal_pair.jpg';
import sale from '#/assets/shopping/deal_sale.jpg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Sheet } from '#/ui/Sheet';

const deals = [
  { title: '🔥 Mega Sale!', offer: '20% OFF on All Items', image: sale },
  { title: '🎁 Buy 1 Get 1', offer: 'Limited Time Offer!', image: pair },
  { title: '⚡ Flash Deal', offer: 'Only Today!', image: flash },
];

/** Only its cross closes it. */
export const DiscountPopup = (sheet: { visible: boolean; onClose: () => void }) => (
  <Sheet {...sheet} title="Exclusive Deals" placement="center" closeOnBack={false} closeOnBackdrop={false}>
    <View style={styles.grid}>
      {deals.map(({ title, offer, image }) => (
        <View key={title} style={styles.card}>
          <Image source={image} contentFit="cover" style={styles.picture} />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.offer}>{offer}</Text>
          <View style={styles.add}>
            <Text style={D.font.meta}>Add to cart</Text>
            <Ionicons name="chevron-forward" size={14} color={D.textSecondary} />
          </View>
        </View>
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 10 },
  card: { width: '50%', alignItems: 'flex-start', gap: 2, padding: 6, paddingBottom: D.space.md },
  picture: { width: '100%', height: 90, marginBottom: D.space.xs, borderRadius: D.radius.lg },
  title: { ...D.font.name, fontSize: 14, fontWeight: '700' },
  offer: { fontSize: 13, color: D.danger },
  add: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
