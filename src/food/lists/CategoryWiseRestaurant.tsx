/*
 * Lists the dishes of one category around a place, each as a card of its restaurant, under a strip
 * of categories to switch between. The chosen category is part of the name under which the rows
 * are loaded, so a tap on a chip changes the name and brings other rows. The strip itself is
 * filled from the same answers as the rows, and therefore appears only after the first one.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type * as v from 'valibot';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Picture } from '#/shop/Picture';
import { ChoiceStrip } from '#/ui/ChoiceStrip';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { foodApi } from '../foodApi';
import { FoodColors } from '../FoodColors';
import type { CategoryDish, FoodCategory } from '../records';
import { type Card, dotted, RestaurantRows, useRows } from './RestaurantRows';
import { SearchRow } from './SearchRow';

/**
 * The restaurant gives the card its head, its closed state and its offer, while the dish gives the
 * lines below. Two dishes of one restaurant make two cards.
 */
function cardOf(dish: v.InferOutput<typeof CategoryDish>): Card {
  const { restaurant_id: restaurant, delivery_time_driving_min: minutes } = dish;
  // The check is for undefined, not for falsy, so 0 minutes are still shown. A missing time hands
  // over false, where the template would otherwise read "undefined mint". An offer of 0 likewise
  // becomes false.
  return {
    restaurant,
    closed: restaurant.is_closed,
    lines: [dish.item_name, dotted(minutes !== undefined && `${minutes} mint`, dish.distance_driving_text)],
    offers: [restaurant.offerpercent > 0 && `${restaurant.offerpercent} off select items`],
  };
}

export default function CategoryWiseRestaurant({ route: { params } }: ScreenProps<'CategoryWiseRestaurant'>) {
  // The route only gives the first choice; later ones live here. It is also the key of the rows
  // below, so another category mounts them afresh and nothing they hold carries over.
  const [chosen, setChosen] = useState(params.category_id);
  // Kept apart from the rows, so that the strip stays in place while another category loads or
  // fails.
  const [categories, setCategories] = useState<FoodCategory[]>([]);
  // Nothing reads it; missing until the search is opened.
  const [typed, setTyped] = useState<string>();
  // All that the request depends on, apart from the page, belongs in this name. Without the chosen
  // category in it, the rows of two categories would share one entry.
  const list = useRows(['category', chosen, params.latitude, params.longitude], async (page, signal) => {
    const answer = await foodApi.ofCategory(chosen, params, page, signal);
    setCategories(answer.categories);
    return answer;
  });
  // The search button turns a missing text into an empty one, which opens the field. A second
  // press keeps what was typed, and a field the user empties stays open.
  return (
    <Screen
      title="All restaurants"
      actions={<IconButton icon="search" label="Search" size={22} onPress={() => setTyped(typed ?? '')} />}
    >
      {categories.length ? <Chips categories={categories} chosen={chosen} onChoose={setChosen} /> : null}
      {typed === undefined ? null : (
        <SearchRow placeholder="Search restaurants..." value={typed} onChangeText={setTyped} />
      )}
      <RestaurantRows key={chosen} list={list} cardOf={cardOf} />
    </Screen>
  );
}

interface ChipsProps {
  categories: FoodCategory[];
  chosen: string;
  onChoose: (id: string) => void;
}

function Chips({ categories, chosen, onChoose }: ChipsProps) {
  // The strip goes by position, not by id. A category that isn't in the list gives -1, and no chip
  // is marked.
  return (
    <ChoiceStrip chosen={categories.findIndex(({ _id }) => _id === chosen)} style={styles.row}>
      {categories.map(({ _id, category_name, category_image }) => (
        <Pressable
          key={_id}
          role="tab"
          aria-selected={_id === chosen}
          style={styles.chip}
          onPress={() => onChoose(_id)}
        >
          <View style={[styles.ring, _id === chosen && { borderColor: D.textSecondary }]}>
            <Picture uri={mediaUrl(category_image)} style={styles.picture} />
          </View>
          <Text numberOfLines={1} style={[styles.name, _id === chosen && styles.bold]}>
            {category_name}
          </Text>
          <View style={[styles.bar, _id === chosen && { backgroundColor: FoodColors.yellow }]} />
        </Pressable>
      ))}
    </ChoiceStrip>
  );
}

/**
 * ring has its border and bar its height even when not chosen; only their colours change, so a tap
 * moves nothing. The ring measures 54 + 2 * 2 + 2 * 2 = 62 across, and a radius of 32 is enough to
 * make it round.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: D.divider },
  chip: { width: 80, alignItems: 'center', gap: D.space.xs, paddingTop: D.space.md },
  ring: { padding: 2, borderWidth: 2, borderRadius: 32, borderColor: 'transparent' },
  picture: { width: 54, height: 54, borderRadius: 27 },
  name: { fontSize: 12, color: D.textSecondary },
  bold: { fontWeight: '700', color: D.text },
  bar: { width: 28, height: 3, borderRadius: 2 },
});
