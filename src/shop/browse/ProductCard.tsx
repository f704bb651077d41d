import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { type DimensionValue, Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { UserText } from '#/ui/UserText';
import { plainMoney, roundToFils } from '../money';
import { Picture } from '../Picture';
import type { Price } from '../product/prices';
import { productPicture, type ShopProduct } from '../records';

/** Half of the space between two cards. */
export const CARD_PADDING = 5;

/** `children` say what it costs. */
export const ProductCard = ({
  product,
  width,
  children,
}: PropsWithChildren<{ product: ShopProduct; width: DimensionValue }>) => {
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.navigate('SingleProduct', { productData: product })}
      style={({ pressed }) => [styles.card, { width }, pressed && styles.pressed]}
    >
      <Picture uri={productPicture(product.images[0])} style={styles.picture} />
      <UserText numberOfLines={2} style={styles.name}>
        {product.productname}
      </UserText>
      {children}
    </Pressable>
  );
};

export const DiscountRow = ({ finalPrice, oldPrice, discount }: Price) => (
  <View style={styles.prices}>
    <Text style={styles.price}>{plainMoney(finalPrice)}</Text>
    {discount > 0 ? (
      <View style={styles.saving}>
        <Text style={styles.oldPrice}>{roundToFils(oldPrice)}</Text>
        <Text style={styles.badge}>{leftToRight(`-${discount}%`)}</Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  card: { alignItems: 'flex-start', gap: 3, padding: CARD_PADDING, paddingBottom: D.space.md },
  pressed: { opacity: 0.7 },
  picture: { width: '100%', aspectRatio: 1, marginBottom: 3, borderRadius: D.radius.lg },
  name: { fontSize: 13, lineHeight: 17, color: D.text, maxWidth: '100%' },
  prices: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    rowGap: 2,
  },
  price: { fontSize: 15, fontWeight: '700', color: D.danger },
  saving: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  oldPrice: { ...D.font.tiny, textDecorationLine: 'line-through' },
  badge: {
    fontSize: 10,
    fontWeight: '700',
    color: D.onPrimary,
    paddingHorizontal: D.space.xs,
    paddingVertical: 1,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: D.danger,
  },
});
