import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { CategoryTile } from '../browse/CategoryTile';
import { CARD_PADDING, DiscountRow, ProductCard } from '../browse/ProductCard';
import { cardPrice } from '../product/prices';
import type { ShopCategory, ShopProduct } from '../records';

export function CategoryList({ categories }: { categories: ShopCategory[] }) {
  const navigation = useNavigation();
  return (
    <Rail
      title="Popular Category for you"
      more="Scroll More"
      onMore={() => navigation.navigate('CategoryShowmore', { data: categories })}
    >
      {categories.map((category) => (
        <CategoryTile
          key={category._id}
          category={category}
          width={80}
          onPress={() =>
            navigation.navigate('SingleCategoryProduct', { categoryid: category._id, categoryname: category.name })
          }
        />
      ))}
    </Rail>
  );
}

interface RecommandProductProps {
  title: string;
  products: ShopProduct[];
  onShopMore: () => void;
}

export const RecommandProduct = ({ title, products, onShopMore }: RecommandProductProps) => (
  <Rail title={title} more="Shop More" onMore={onShopMore}>
    {products.map((product) => (
      <ProductCard key={product._id} product={product} width={150 + 2 * CARD_PADDING}>
        <DiscountRow {...cardPrice(product)} />
      </ProductCard>
    ))}
  </Rail>
);

const Rail = ({
  title,
  more,
  onMore,
  children,
}: PropsWithChildren<{ title: string; more: string; onMore: () => void }>) => (
  <View>
    <View style={styles.head}>
      <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Pressable accessibilityRole="button" hitSlop={12} onPress={onMore} style={styles.more}>
        <Text style={styles.link}>{more}</Text>
        <Ionicons name="chevron-forward" size={16} color={D.primary} />
      </Pressable>
    </View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, minHeight: 36, paddingHorizontal: D.space.lg },
  title: { ...D.font.title, flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center' },
  link: { ...D.font.action, color: D.primary },
  cards: { paddingHorizontal: D.space.lg - CARD_PADDING },
});
