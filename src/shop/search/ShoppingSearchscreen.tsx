import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useRecentSearches } from '#/core/recentSearches';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { RecentTerms } from '#/ui/RecentTerms';
import { ScrollScreen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { UserText } from '#/ui/UserText';
import { searchCatalogue } from '../browse/catalogueApi';
import { Picture } from '../Picture';
import { productPicture } from '../records';

/** More recent terms above the results would push them out of sight. */
const RECENT_ABOVE_RESULTS = 2;

export default function ShoppingSearchscreen({ navigation }: ScreenProps<'ShoppingSearchscreen'>) {
  const { typed, setTyped, term, submit } = useSearchAsYouType();
  const { recent, add, clear } = useRecentSearches('recentecommerce');
  const found = useServerData({
    name: ['shop search', term],
    load: (signal) => searchCatalogue(term, signal),
    enabled: !!term,
  });

  const handleSearch = () => {
    if (!typed.trim()) return;
    add(typed);
    if (typed.trim() === term) void found.reload();
    else submit();
  };

  return (
    <ScrollScreen
      header={
        <SearchHeader
          autoFocus
          placeholder="What are you looking for?"
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={handleSearch}
        />
      }
    >
      <RecentTerms terms={term ? recent.slice(0, RECENT_ABOVE_RESULTS) : recent} onPick={submit} onClear={clear} />
      {term ? (
        <Loaded from={found}>
          {({ categoryData, subcategoryData, productData }) => (
            <>
              {[...categoryData, ...subcategoryData].map(({ _id, name }) => (
                <Row
                  key={_id}
                  onPress={() => navigation.navigate('SingleCategoryProduct', { categoryid: _id, categoryname: name })}
                >
                  <View style={styles.picture}>
                    <Ionicons name="grid-outline" size={18} color={D.primary} />
                  </View>
                  <Text style={styles.name}>{name}</Text>
                </Row>
              ))}
              {productData.map((product) => (
                <Row key={product._id} onPress={() => navigation.navigate('SingleProduct', { productData: product })}>
                  <Picture uri={productPicture(product.images[0])} style={styles.picture} />
                  <UserText numberOfLines={2} style={styles.name}>
                    {product.productname}
                  </UserText>
                </Row>
              ))}
              {categoryData.length + subcategoryData.length + productData.length ? null : (
                <EmptyState icon="search" title="No results found" />
              )}
            </>
          )}
        </Loaded>
      ) : null}
    </ScrollScreen>
  );
}

const Row = ({ onPress, children }: PropsWithChildren<{ onPress: () => void }>) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
  >
    {children}
    <Ionicons name="chevron-forward" size={18} color={D.textTertiary} style={styles.chevron} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  picture: {
    width: 44,
    height: 44,
    borderRadius: D.radius.md,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  name: { ...D.font.body, flexShrink: 1 },
  chevron: { marginStart: 'auto' },
});
