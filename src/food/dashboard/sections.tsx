/*
 * Holds the sections of the food dashboard: categories, promotions, cuisines and brands, with the
 * heading they share with the restaurant lists. Each section gets its part of the dashboard's data
 * and the picked place, and passes the coordinates on when a press opens another screen. The
 * sections load nothing and keep no state. Categories, promotions and cuisines scroll sideways in
 * a common row, while brands stand in a fixed grid.
 */
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import type { PropsWithChildren } from 'react';
import { Pressable, ScrollView, type ScrollViewProps, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { PickedPlace } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import { Picture } from '#/shop/Picture';
import { UserText } from '#/ui/UserText';
import { PINK } from '../FoodColors';
import { Icon } from '../Icon';
import type { FoodDashboardData } from '../records';

/** The dashboard's list `Name`, as the property `As`. */
type Props<As extends string, Name extends keyof FoodDashboardData> = Record<As, FoodDashboardData[Name]> & {
  place: PickedPlace;
};

/**
 * The title takes all the free width, which pushes the children, such as a "See All" button, to
 * the end of the line.
 */
export const Heading = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/**
 * The caller's props are spread last and win over the defaults. A contentContainerStyle from
 * outside would therefore replace the gap and the side padding, not add to them.
 */
const Row = (props: ScrollViewProps) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row} {...props} />
);

interface TileProps {
  name: string;
  image: string;
  /**
   * Turns the rounded square into a circle; the cuisines use it.
   */
  round?: boolean;
  onPress: () => void;
}

const Tile = ({ name, image, round, onPress }: TileProps) => (
  <Pressable accessibilityRole="button" style={styles.tile} onPress={onPress}>
    <Picture uri={mediaUrl(image)} style={[styles.picture, round && styles.round]} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </Pressable>
);

/**
 * The address goes along with the coordinates here, unlike in the other sections. An empty list
 * leaves an empty row, as there is no heading to hide.
 */
export function CategoryList({
  categories,
  place: { address, latitude, longitude },
}: Props<'categories', 'categories'>) {
  const navigation = useNavigation();
  return (
    <Row style={styles.tight}>
      {categories.map(({ _id, category_name, category_image }) => (
        <Tile
          key={_id}
          name={category_name}
          image={category_image}
          onPress={() =>
            navigation.navigate('CategoryWiseRestaurant', { category_id: _id, address, latitude, longitude })
          }
        />
      ))}
    </Row>
  );
}

export function PromoSlider({ promos, place: { latitude, longitude } }: Props<'promos', 'promooffer'>) {
  const navigation = useNavigation();
  // The distance from one promotion to the next, gap included. A window 400 wide gives 400 * 0.4 +
  // 20 = 180; beyond D.column.wide it grows no more. The picture is drawn GAP narrower than this,
  // so that picture and gap together make exactly one snap interval.
  const step = Math.min(useWindowDimensions().width, D.column.wide) * 0.4 + 20;
  // Both hooks have run by now, so leaving early keeps their number the same between renders.
  if (!promos.length) return null;
  return (
    <Row snapToInterval={step} decelerationRate="fast" style={styles.tight}>
      {promos.map(({ _id, image }) => (
        <Pressable
          key={_id}
          accessibilityRole="button"
          accessibilityLabel={t('Offers')}
          onPress={() => navigation.navigate('DiscountOfferModal', { latitude, longitude })}
        >
          <Image source={{ uri: mediaUrl(image) }} contentFit="contain" style={[styles.promo, { width: step - GAP }]} />
        </Pressable>
      ))}
    </Row>
  );
}

export function CuisineList({ cuisines, place: { latitude, longitude } }: Props<'cuisines', 'foodcuisine'>) {
  const navigation = useNavigation();
  // Cuts the cuisines into columns of two: even indexes start a slice, odd ones add nothing. Five
  // cuisines become [0, 1], [2, 3] and [4]. A column is never empty, which is why its first
  // cuisine can serve as its key.
  const pairs = cuisines.flatMap((_, index) => (index % 2 ? [] : [cuisines.slice(index, index + 2)]));
  return (
    <View>
      <Heading title="Cuisines" />
      <Row>
        {pairs.map((pair) => (
          <View key={pair[0]._id} style={styles.pair}>
            {pair.map(({ _id, cuisine_name, cuisine_image }) => (
              <Tile
                key={_id}
                round
                name={asNoun(cuisine_name)}
                image={cuisine_image}
                onPress={() => navigation.navigate('CuisineProductView', { cuisine_id: _id, latitude, longitude })}
              />
            ))}
          </View>
        ))}
      </Row>
    </View>
  );
}

/**
 * Shows the first four brands at most, and the link in the heading leads to the others. The second
 * argument of mediaUrl is the folder for brands that come with a bare file name; a full address is
 * used as it is.
 */
export function BrandList({ brands, place }: Props<'brands', 'resturantbrand'>) {
  const navigation = useNavigation();
  const openAll = () =>
    navigation.navigate('Popularbrandsall', { lat: place.latitude, long: place.longitude, type: 'all' });
  return (
    <View>
      <Heading title="Popular Brands">
        <Pressable accessibilityRole="button" hitSlop={12} style={styles.all} onPress={openAll}>
          <Text style={styles.link}>View all</Text>
          <Icon type="Feather" name="chevron-right" size={18} color={PINK} />
        </Pressable>
      </Heading>
      <View style={styles.grid}>
        {brands.slice(0, 4).map(({ _id, name, image }) => (
          <View key={_id} style={styles.brand}>
            <Image
              source={{ uri: mediaUrl(image, '/uploads/brand/optimized/') }}
              contentFit="contain"
              style={styles.logo}
            />
            <View style={styles.grow}>
              <UserText numberOfLines={1} style={styles.brandName}>
                {name}
              </UserText>
              <Text style={D.font.tiny}>Top Rated</Text>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Used by the rows and by the width of a promotion alike. If the two differed, each swipe would
 * stop a little further off the edge of a picture.
 */
const GAP = D.space.md;
/**
 * Without "as const" the values would widen to string, and the style types would refuse them where
 * this is spread.
 */
const line = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The 36 of round is half the 72 of picture and must follow it. tight stops a horizontal
 * ScrollView from growing in height, which it does by default in a column with room to spare.
 * Brands of 48.5% fit two to a line, with the rest as the gap.
 */
const styles = StyleSheet.create({
  grow: { flex: 1 },
  tight: { flexGrow: 0 },
  heading: { ...line, gap: GAP, paddingHorizontal: D.space.lg, marginBottom: GAP },
  title: { ...D.font.title, flex: 1, fontSize: 18 },
  row: { gap: GAP, paddingHorizontal: D.space.lg },
  pair: { gap: GAP },
  tile: { width: 72, alignItems: 'center', gap: 6 },
  picture: { width: 72, height: 72, borderRadius: D.radius.xl },
  round: { borderRadius: 36 },
  name: { fontSize: 12, fontWeight: '600', color: D.text },
  promo: { aspectRatio: 5 / 6, borderRadius: D.radius.xl },
  all: line,
  link: { ...D.font.action, color: PINK },
  grid: { ...line, flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10, paddingHorizontal: D.space.lg },
  brand: {
    ...line,
    width: '48.5%',
    gap: 10,
    padding: 10,
    borderRadius: D.radius.lg,
    borderWidth: 1,
    borderColor: D.hairline,
  },
  logo: { width: 44, height: 44, borderRadius: D.radius.md },
  brandName: { ...D.font.action, color: D.text },
});
