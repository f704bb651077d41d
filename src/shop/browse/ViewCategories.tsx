import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { ScreenHeader } from '#/ui/ScreenHeader';
import type { ShopCategory } from '../records';
import { getCategories } from './catalogueApi';
import { CategoryTile } from './CategoryTile';

export default function ViewCategories({ navigation }: ScreenProps<'ViewCategories'>) {
  const categories = useServerData({ name: ['shop categories'], load: getCategories });
  const header = (
    <Pressable accessible={false} tabIndex={-1} onPress={() => navigation.goBack()}>
      <ScreenHeader title="Shop by category" />
    </Pressable>
  );
  return (
    <Screen header={header}>
      <Loaded from={categories}>{(rows) => <Columns categories={rows} />}</Loaded>
    </Screen>
  );
}

function Columns({ categories }: { categories: ShopCategory[] }) {
  const [chosenId, choose] = useState<string>();
  const chosen = categories.find(({ _id }) => _id === chosenId) ?? categories.at(0);
  return (
    <View style={styles.columns}>
      <ScrollView style={styles.side} showsVerticalScrollIndicator={false}>
        {categories.map((category) => (
          <Pressable
            key={category._id}
            accessibilityRole="button"
            aria-selected={category === chosen}
            onPress={() => choose(category._id)}
            style={[styles.row, category === chosen && styles.chosen]}
          >
            {category === chosen ? <View style={styles.accent} /> : null}
            <Text maxFontSizeMultiplier={1.1} style={[styles.name, category === chosen && styles.chosenName]}>
              {category.name}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      <ScrollView key={chosen?._id} style={styles.main}>
        <Text accessibilityRole="header" style={styles.title}>
          {chosen?.name}
        </Text>
        <View style={styles.tiles}>
          {chosen?.subcategories.map((one) => (
            <CategoryTile key={one._id} category={one} width="33.3%" />
          ))}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row' },
  side: { flexGrow: 0, flexShrink: 0, width: '25%', backgroundColor: D.page },
  row: { minHeight: 56, justifyContent: 'center', padding: 6 },
  chosen: { backgroundColor: D.surface },
  accent: { position: 'absolute', start: 0, width: 3, height: 24, borderRadius: 2, backgroundColor: D.primary },
  name: { fontSize: 12, color: D.textSecondary, textAlign: 'center' },
  chosenName: { color: D.text, fontWeight: '700' },
  main: { flex: 1 },
  title: { ...D.font.title, padding: D.space.lg, paddingBottom: D.space.sm },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: D.space.sm, paddingHorizontal: D.space.xs },
});
