import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { roundToFils } from '../money';
import { OffBadge } from '../product/OffBadge';
import { cardPrice } from '../product/prices';
import type { ShopProduct } from '../records';
import { getGroupProducts } from './catalogueApi';
import { ProductGrid } from './ProductGrid';

function priceOf(product: ShopProduct) {
  const { oldPrice, discount } = cardPrice(product);
  return (
    <>
      <Text style={styles.price}>{roundToFils(oldPrice)}</Text>
      <OffBadge discount={discount} style={styles.badge} />
    </>
  );
}

export default function GroupShopmore({ route }: ScreenProps<'GroupShopmore'>) {
  const { showcasecategory } = route.params.title;
  const [typed, setTyped] = useState('');
  const list = usePagedList({
    name: ['shop group', showcasecategory],
    load: (page, signal) => getGroupProducts(showcasecategory, page, signal),
    idOf: (product: ShopProduct) => product._id,
    gcTime: 0,
  });
  return (
    <Screen header={<SearchHeader placeholder="Search..." value={typed} onChangeText={setTyped} />}>
      <ProductGrid list={list} columns={2} priceOf={priceOf} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  price: { ...D.font.name, fontWeight: '700' },
  badge: { position: 'absolute', top: D.space.md, end: D.space.md },
});
