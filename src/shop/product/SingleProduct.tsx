import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { toast } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { leftToRight } from '#/i18n/leftToRight';
import { t } from '#/i18n/t';
import { Chip } from '#/ui/Chip';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { PicturePager } from '#/ui/PicturePager';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { BottomBar } from '../BottomBar';
import { money, plainMoney, twoDecimals } from '../money';
import { Picture } from '../Picture';
import { productPicture, type Size } from '../records';
import { addToCart } from '../shopCart';
import { OffBadge } from './OffBadge';
import { pagePrice } from './prices';

/** Long enough to see the toast come before the screen moves. */
const BEFORE_THE_CART = 400;

export default function SingleProduct({ route, navigation }: ScreenProps<'SingleProduct'>) {
  const { productData: product } = route.params;
  const [current, setCurrent] = useState(0);
  const [size, setSize] = useState<Size>();
  const pictures = product.images.map((name) => productPicture(name));
  const { oldPrice, discount, finalPrice } = pagePrice(product, size);

  const add = useAction(async () => {
    if (product.sizes.length && !size) return toast({ type: 'error', title: 'Please select a size' });
    if (!(await addToCart({ ...product, sizes: size ? [size] : [] }))) return;
    await new Promise<void>((later) => setTimeout(later, BEFORE_THE_CART));
    if (navigation.isFocused()) navigation.navigate('ViewCart');
  });

  return (
    <ScrollScreen
      footer={
        <BottomBar>
          <IconButton icon="heart-outline" label="Favorites" disc={44} style={styles.heart} />
          <Button title="Add to Cart" loading={add.busy} onPress={() => void add.run()} style={styles.button} />
          <Button title="Buy Now" variant="outline" style={styles.button} />
        </BottomBar>
      }
    >
      <PicturePager
        pictures={pictures}
        counts
        current={current}
        onCurrent={setCurrent}
        onBack={() => navigation.goBack()}
      />
      <View style={styles.details}>
        <View style={styles.row}>
          <View style={styles.prices}>
            <Text style={styles.price}>
              {Number.isInteger(finalPrice) ? plainMoney(finalPrice) : money(finalPrice)}
            </Text>
            {discount ? <Text style={styles.oldPrice}>{twoDecimals(oldPrice)}</Text> : null}
            <OffBadge discount={discount} />
          </View>
          <IconButton icon="share-social-outline" label="Share" />
        </View>
        <UserText accessibilityRole="header" style={styles.name}>
          {product.productname}
        </UserText>
        <Heading title="Select Size" />
        {product.sizes.length ? (
          <View style={styles.sizes}>
            {product.sizes.map((one, index) => (
              <Chip
                key={index}
                title={leftToRight(one.size)}
                notranslate
                strong
                selected={one === size}
                onPress={() => setSize(one)}
              />
            ))}
          </View>
        ) : null}
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.thumbnails}>
          {pictures.map((uri, index) => (
            <Pressable
              key={index}
              role="radio"
              aria-checked={index === current}
              aria-label={t('Picture {{n}} of {{total}}', { n: index + 1, total: pictures.length })}
              onPress={() => setCurrent(index)}
              style={[styles.frame, index === current && { borderColor: D.primary }]}
            >
              <Picture uri={uri} style={styles.thumbnail} />
            </Pressable>
          ))}
        </ScrollView>
        <Heading title="Description" />
        <UserText style={styles.description}>{product.description}</UserText>
        <Heading title="Ratings & Reviews" />
        <Text style={D.font.meta}>No reviews yet.</Text>
      </View>
    </ScrollScreen>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {title}
  </Text>
);

const styles = StyleSheet.create({
  details: { gap: D.space.sm, padding: D.space.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  prices: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: D.space.sm },
  price: { fontSize: 24, fontWeight: '800', color: D.text },
  oldPrice: { fontSize: 15, color: D.danger, textDecorationLine: 'line-through' },
  name: { ...D.font.body, fontSize: 17, lineHeight: 23 },
  heading: { ...D.font.name, fontWeight: '700', marginTop: D.space.sm },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm },
  thumbnails: { gap: 6, paddingTop: D.space.xs },
  frame: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: D.radius.lg },
  thumbnail: { width: 60, height: 60, borderRadius: D.radius.md },
  description: { ...D.font.body, lineHeight: 22, color: D.textSecondary },
  heart: { borderRadius: D.radius.lg, borderWidth: 1, borderColor: D.divider },
  button: { flexGrow: 1, flexShrink: 1, minWidth: 0 },
});
