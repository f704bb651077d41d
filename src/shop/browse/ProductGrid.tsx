import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { PagedListState } from '#/core/usePagedList';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import type { ShopProduct } from '../records';
import { Placeholders } from './Placeholders';
import { CARD_PADDING, ProductCard } from './ProductCard';

interface ProductGridProps {
  list: PagedListState<ShopProduct>;
  columns: number;
  priceOf: (product: ShopProduct) => ReactNode;
}

export const ProductGrid = ({ list, columns, priceOf }: ProductGridProps) => (
  <>
    <View style={styles.head}>
      <Text accessibilityRole="header" style={D.font.title}>
        All Items
      </Text>
      <Ionicons name="options-outline" size={22} color={D.textSecondary} />
    </View>
    <PagedList
      list={list}
      numColumns={columns}
      columnWrapperStyle={styles.row}
      onEndReachedThreshold={0.6}
      keyExtractor={(product) => product._id}
      renderItem={({ item }) => (
        <ProductCard product={item} width={`${100 / columns}%`}>
          {priceOf(item)}
        </ProductCard>
      )}
      loading={<Placeholders columns={columns} />}
      empty={<EmptyState icon="cube-outline" title="No products available" />}
    />
  </>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  row: { paddingHorizontal: D.space.lg - CARD_PADDING },
});
