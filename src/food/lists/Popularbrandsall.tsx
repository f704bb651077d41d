/*
 * Lists the popular brands around the place given by the route, each with its restaurant's logo
 * and name and the brand's own name below. The brands are loaded in one request, without paging,
 * and `Loaded` hands them to the function that draws the rows. An empty answer gets an empty state
 * in place of the rows.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { Picture } from '#/shop/Picture';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { foodApi } from '../foodApi';

/**
 * Pressing a logo opens that restaurant's menu; the names stand outside the pressable, so it
 * carries the restaurant's name as its accessibility label.
 */
export default function Popularbrandsall({ route, navigation }: ScreenProps<'Popularbrandsall'>) {
  // The route says `lat` and `long`, while the request takes the longer field names.
  const place = { latitude: route.params.lat, longitude: route.params.long };
  // The place is part of the name as well as of the request, so that two places don't share one
  // name for different brands.
  const brands = useServerData({ name: ['food', 'brands', place], load: (signal) => foodApi.brands(place, signal) });
  return (
    <ScrollScreen title="Popular Brands">
      <Loaded from={brands}>
        {(rows) =>
          rows.length ? (
            rows.map(({ _id, brand_name, restaurant_id: restaurant }) => (
              <View key={_id} style={styles.row}>
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={restaurant.restaurant_name}
                  onPress={() => navigation.navigate('RestaurantScreen', { restaurant_id: restaurant._id })}
                >
                  <Picture uri={mediaUrl(restaurant.restaurant_image)} style={styles.logo} />
                </Pressable>
                <View style={styles.names}>
                  <UserText numberOfLines={1} style={D.font.name}>
                    {restaurant.restaurant_name}
                  </UserText>
                  <UserText numberOfLines={1} style={D.font.action}>
                    {brand_name.name}
                  </UserText>
                </View>
              </View>
            ))
          ) : (
            <EmptyState icon="restaurant-outline" title="No brands found" />
          )
        }
      </Loaded>
    </ScrollScreen>
  );
}

/**
 * `names` takes the width the fixed logo leaves, which lets long names be cut to one line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    marginHorizontal: D.space.lg,
    paddingVertical: D.space.md,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
  },
  logo: { width: 64, height: 64, borderRadius: D.radius.lg },
  names: { flex: 1, gap: 2 },
});
