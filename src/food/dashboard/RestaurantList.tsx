/*
 * Shows a short preview of restaurants on the dashboard: a heading with a way to the full list,
 * and at most two cards side by side. The list type chooses the heading and travels on to the full
 * list together with the place. Each card works out its delivery times from the restaurant record,
 * shows them, and hands the same numbers to the restaurant's own screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { t } from '#/i18n/t';
import type { Point } from '#/platform/MapView';
import { Picture } from '#/shop/Picture';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { FoodColors, PINK } from '../FoodColors';
import { Icon } from '../Icon';
import { Offer } from '../Offer';
import type { Restaurant } from '../records';
import { Heading } from './sections';

const TITLES = { popular: 'Popular Restaurants', discount: 'Flat 15% off entire menu' };

interface RestaurantListProps {
  /**
   * One of the keys of TITLES, so a new kind of list needs its title there first.
   */
  type: keyof typeof TITLES;
  restaurants: Restaurant[];
  place: Point;
}

export function RestaurantList({ type, restaurants, place }: RestaurantListProps) {
  const navigation = useNavigation();
  // An empty list takes the heading away too. The hook stays above this return, since React needs
  // the same hooks in each render, whether there are restaurants or not.
  if (!restaurants.length) return null;
  // The route names its coordinates lat and long, so the place can't be passed on as it is.
  const openAll = () => navigation.navigate('ShowAAllresturant', { lat: place.latitude, long: place.longitude, type });
  return (
    <View>
      <Heading title={TITLES[type]}>
        <IconButton icon="chevron-forward" label="See All" size={18} disc={32} fill={D.fill} onPress={openAll} />
      </Heading>
      <View style={styles.cards}>
        {restaurants.slice(0, 2).map((restaurant) => (
          <View key={restaurant._id} style={styles.half}>
            <Card restaurant={restaurant} />
            <Pressable accessibilityRole="button" accessibilityLabel={t('Save')} hitSlop={8} style={styles.heart}>
              <Icon type="Feather" name="heart" size={15} color={D.text} />
            </Pressable>
          </View>
        ))}
      </View>
    </View>
  );
}

function Card({ restaurant }: { restaurant: Restaurant }) {
  const navigation = useNavigation();
  // An offerpercent of 0 shows neither of the two offer lines below. Both conditions end in null,
  // because a bare 0 among the children of a native view would be rendered as text outside a Text.
  const { offerpercent, distance_text, delivery_time_text } = restaurant;
  // A preparation time that is missing or 0 counts as 15 minutes.
  const prepTime = restaurant.prep_time || 15;
  // parseInt takes the leading digits, so "25 mins" gives 25. A text that doesn't start with a
  // number gives NaN, which becomes 0 and leaves the preparation time as the total.
  const deliveryTime = parseInt(delivery_time_text, 10) || 0;
  // With no preparation time and "25 mins" on the way, this is 15 + 25 = 40.
  const totalTime = prepTime + deliveryTime;
  // Empty texts go before the translation and the join, so a missing distance leaves no comma
  // behind.
  const way = [distance_text, delivery_time_text].filter(Boolean).map((text) => t(text));
  const total = t('{{n}} mins delivery', { n: totalTime });
  const parts = t('({{n}} min prep + {{total}} min away)', { n: prepTime, total: deliveryTime });
  const open = () =>
    navigation.navigate('RestaurantScreen', { restaurant_id: restaurant._id, prepTime, deliveryTime, totalTime });
  return (
    <Pressable accessibilityRole="button" style={styles.card} onPress={open}>
      <View>
        <Picture uri={mediaUrl(restaurant.restaurant_image)} style={styles.picture} />
        <Text style={styles.ad}>Ad</Text>
      </View>
      <UserText numberOfLines={1} style={D.font.name}>
        {restaurant.restaurant_name}
      </UserText>
      <View style={styles.line}>
        <Icon type="FontAwesome" name="star" size={13} color={FoodColors.theme_fg_yellow} />
        <UserText style={styles.rating}>4.2</UserText>
        <UserText style={styles.small}>{leftToRight('(2000+)')}</UserText>
      </View>
      <UserText style={styles.small}>{`${way.join(', ')} ⏱️ ${total} ${parts}`}</UserText>
      {offerpercent ? (
        <View style={styles.line}>
          <Icon type="MaterialCommunityIcons" name="moped" size={15} color={PINK} />
          <UserText style={[styles.small, styles.struck]}>{offerpercent}</UserText>
          <Text numberOfLines={1} style={[styles.small, styles.free]}>
            Free for first order
          </Text>
        </View>
      ) : null}
      {offerpercent > 0 ? (
        <View style={styles.line}>
          <Offer ticket>{`${offerpercent}% off`}</Offer>
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * Two halves of 48.3% leave 3.4% of the row, which space-between puts between the cards. A wider
 * half has to leave room for that gap.
 */
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: D.space.lg },
  half: { width: '48.3%' },
  card: { gap: 3 },
  picture: { height: 110, marginBottom: 3, borderRadius: D.radius.lg },
  heart: { position: 'absolute', top: 8, end: 8, padding: 6, borderRadius: 14, backgroundColor: D.surface },
  ad: {
    position: 'absolute',
    bottom: 10,
    end: 8,
    paddingHorizontal: 6,
    borderRadius: D.radius.sm,
    fontSize: 11,
    color: FoodColors.theme_fg,
    backgroundColor: FoodColors.black_layer,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  rating: { fontSize: 12, fontWeight: '700', color: D.text },
  small: { fontSize: 12, color: D.textSecondary },
  struck: { textDecorationLine: 'line-through' },
  free: { flexShrink: 1, color: PINK },
});
