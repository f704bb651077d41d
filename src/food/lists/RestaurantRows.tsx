/*
 * Draws paged lists of restaurants for several screens, which differ in what they load and in what
 * a card says. A screen gets its paging state from `useRows` and passes it to `RestaurantRows`
 * with a `cardOf` function, which is called for a row as it is rendered. `RestaurantCard` then
 * draws the resulting `Card`, and pressing it opens the restaurant's menu. Rows are known by their
 * `_id` both in loading and in drawing.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type Page, type PagedListState, usePagedList } from '#/core/usePagedList';
import { t } from '#/i18n/t';
import { Picture } from '#/shop/Picture';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import { UserText } from '#/ui/UserText';
import { FoodColors } from '../FoodColors';
import { Offer } from '../Offer';
import type { Restaurant } from '../records';

/** What a list says about a restaurant. */
export interface Card {
  /**
   * Supplies the picture, the name and the id that the press navigates with; the other fields are
   * worked out by the list.
   */
  restaurant: Restaurant;
  /**
   * Lays the veil over the picture, and also brings the opening line unless the list turned that
   * off.
   */
  closed: boolean;
  /** In the user's language. */
  lines: string[];
  /**
   * False stands for an offer that doesn't apply, so a `cardOf` can write `percent > 0 && text`.
   * The texts serve as React keys and must differ within a card.
   */
  offers: (string | false)[];
}

/** Each opening starts afresh. */
export const useRows = <Row extends { _id: string }>(
  name: unknown[],
  load: (page: number, signal: AbortSignal) => Promise<Page<Row>>,
) =>
  usePagedList({
    name: ['food', ...name],
    // The first page is 1 when none is given. The page is made a number here, so that callers can
    // pass it straight to their request.
    load: (page = 1, signal) => load(Number(page), signal),
    idOf: (row) => row._id,
    gcTime: 0,
  });

/** Those that are there, translated, with a dot between them. */
export const dotted = (...texts: (string | false)[]) => texts.flatMap((text) => (text ? t(text) : [])).join(' • ');

/**
 * The two texts are translated one by one and then joined; untranslated they read "Fast Food,
 * Pizza • Ramadan".
 */
export const sampleTags = () => dotted('Fast Food, Pizza', 'Ramadan');

interface RestaurantRowsProps<Row> {
  list: PagedListState<Row>;
  /**
   * Must be cheap and free of side effects, since it runs during rendering.
   */
  cardOf: (row: Row) => Card;
  header?: ReactElement;
  /** Off where a closed restaurant isn't told when it opens. */
  opening?: boolean;
}

export const RestaurantRows = <Row extends { _id: string }>({
  list,
  cardOf,
  header,
  opening = true,
}: RestaurantRowsProps<Row>) => (
  <PagedList
    list={list}
    keyExtractor={(row) => row._id}
    renderItem={({ item }) => <RestaurantCard {...cardOf(item)} opening={opening} />}
    ListHeaderComponent={header}
    contentContainerStyle={styles.list}
    empty={<EmptyState icon="restaurant-outline" title="No restaurants found" />}
  />
);

/**
 * Empty lines are dropped before drawing, so a restaurant without a distance leaves no gap. The
 * remaining lines are keyed by their text, so two equal lines in one card would clash.
 */
function RestaurantCard({ restaurant, closed, lines, offers, opening }: Card & { opening: boolean }) {
  const navigation = useNavigation();
  return (
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.card, pressed && { backgroundColor: D.page }]}
      onPress={() => navigation.navigate('RestaurantScreen', { restaurant_id: restaurant._id })}
    >
      <View>
        <Picture uri={mediaUrl(restaurant.restaurant_image)} style={styles.picture} />
        {closed ? (
          <View style={styles.veil}>
            <Text style={styles.closed}>Closed</Text>
          </View>
        ) : null}
      </View>
      <View style={styles.texts}>
        <UserText numberOfLines={1} style={styles.name}>
          {restaurant.restaurant_name}
        </UserText>
        {lines.filter(Boolean).map((line) => (
          <UserText key={line} numberOfLines={1} style={D.font.meta}>
            {line}
          </UserText>
        ))}
        <View style={styles.offers}>{offers.map((offer) => offer && <Offer key={offer}>{offer}</Offer>)}</View>
        {closed && opening ? <Text style={styles.opens}>Opens at 12:00</Text> : null}
      </View>
    </Pressable>
  );
}

/**
 * The veil fills the box around the picture and repeats its corner radius; without that its
 * corners would stick out.
 */
const styles = StyleSheet.create({
  list: { paddingVertical: D.space.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: D.space.lg, paddingVertical: 10 },
  picture: { width: 96, height: 96, borderRadius: D.radius.lg },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: D.radius.lg,
    backgroundColor: FoodColors.black_layer,
  },
  closed: { ...D.font.name, color: FoodColors.theme_fg },
  texts: { flex: 1, gap: 3 },
  name: { ...D.font.title, fontSize: 16 },
  offers: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.xs },
  opens: { ...D.font.meta, color: D.danger },
});
