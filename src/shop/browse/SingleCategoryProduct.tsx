import { useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { cardPrice } from '../product/prices';
import type { ShopProduct, Subcategory } from '../records';
import { getCategoryProducts } from './catalogueApi';
import { CategoryTile } from './CategoryTile';
import { DiscountRow } from './ProductCard';
import { ProductGrid } from './ProductGrid';

const priceOf = (product: ShopProduct) => <DiscountRow {...cardPrice(product)} />;

export default function SingleCategoryProduct({ route }: ScreenProps<'SingleCategoryProduct'>) {
  const { categoryid: categoryId, categoryname } = route.params;
  const [typed, setTyped] = useState(t(categoryname));
  // Kept apart from the list, so that the strip stays while a chip's products load.
  const [subcategories, setSubcategories] = useState<Subcategory[]>([]);
  const [sucategoryId, choose] = useState<string>();
  const list = usePagedList({
    name: ['shop category', categoryId, sucategoryId],
    async load(next, signal) {
      const page = await getCategoryProducts({ categoryId, sucategoryId }, next, signal);
      if (!next) setSubcategories(page.subcategories);
      return page;
    },
    idOf: (product: ShopProduct) => product._id,
    gcTime: 0,
  });

  const header = (
    <View style={styles.top}>
      <View style={styles.field}>
        <SearchHeader placeholder="Search products..." value={typed} onChangeText={setTyped} />
      </View>
      <Button title="Search" compact onPress={Keyboard.dismiss} />
    </View>
  );
  return (
    <Screen header={header}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {subcategories.map((one) => (
          <CategoryTile
            key={one._id}
            category={one}
            width={78}
            selected={one._id === sucategoryId}
            onPress={() => (one._id === sucategoryId ? void list.refresh() : choose(one._id))}
          />
        ))}
      </ScrollView>
      <ProductGrid key={sucategoryId} list={list} columns={3} priceOf={priceOf} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', paddingEnd: D.space.lg },
  field: { flex: 1, marginEnd: -D.space.sm },
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { paddingHorizontal: 6 },
});
