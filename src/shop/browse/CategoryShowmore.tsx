import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { CategoryTile } from './CategoryTile';

export default function CategoryShowmore({ route, navigation }: ScreenProps<'CategoryShowmore'>) {
  const [typed, setTyped] = useState('');
  const columns = useWindowDimensions().width < 720 ? 5 : 3;
  return (
    <Screen header={<SearchHeader placeholder="Search categories..." value={typed} onChangeText={setTyped} />}>
      {/* The list lays out ten tiles at first and the rest as they are needed: ten alone are too few to scroll. */}
      <FlatList
        key={columns}
        data={route.params.data}
        numColumns={columns}
        initialNumToRender={Math.ceil(10 / columns)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.grid}
        keyExtractor={(category) => category._id}
        renderItem={({ item }) => (
          <CategoryTile
            category={item}
            width={`${100 / columns}%`}
            onPress={() =>
              navigation.navigate('SingleCategoryProduct', { categoryid: item._id, categoryname: item.name })
            }
          />
        )}
        ListEmptyComponent={<EmptyState icon="grid-outline" title="Nothing here yet" />}
      />
    </Screen>
  );
}

// With more room at the sides, a fifth of a small phone is too narrow for a word like "Appliances".
const styles = StyleSheet.create({ grid: { gap: D.space.sm, paddingVertical: D.space.sm, paddingHorizontal: 2 } });
