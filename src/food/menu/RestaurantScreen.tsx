/*
 * Shows one restaurant's menu, with its dishes sorted under category tabs and a cart bar at the
 * foot. The menu is loaded once for all categories, and choosing a tab merely filters the dishes
 * already there. Head, tabs and dishes share a single list, so that they scroll together while the
 * tabs stay in view. A dish goes into the cart through `addToCart`, and `CartBar` learns of it
 * through `useCart`, without anything being passed between the two.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { BottomBar } from '#/shop/BottomBar';
import { money, twoDecimals } from '#/shop/money';
import { Picture } from '#/shop/Picture';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { Tabs } from '#/ui/Tabs';
import { UserText } from '#/ui/UserText';
import { foodApi } from '../foodApi';
import { addToCart, useCart } from '../foodCart';
import { foodForm, PINK } from '../FoodColors';
import { Offer } from '../Offer';
import type { MenuItem, RestaurantMenu } from '../records';

export default function RestaurantScreen({ route }: ScreenProps<'RestaurantScreen'>) {
  const { restaurant_id, totalTime } = route.params;
  // The restaurant's id is in the name, so that menus of different restaurants are kept apart.
  const menu = useServerData({
    name: ['food', 'menu', restaurant_id],
    load: (signal) => foodApi.menu(restaurant_id, signal),
  });
  // Until the menu is there the screen has an empty title and no cart bar. Afterwards it is given
  // no title at all, as `Head` draws the name and a back button over the cover picture.
  return (
    <Screen title={menu.data ? undefined : ''} footer={menu.data && <CartBar />}>
      <Loaded from={menu}>{(loaded) => <Menu menu={loaded} totalTime={totalTime} />}</Loaded>
    </Screen>
  );
}

interface MenuProps {
  menu: RestaurantMenu;
  totalTime?: number;
}

/** The tabs are the list's first row, so that they can stay at its top. */
const TABS = { _id: 'tabs' };

/**
 * The list header counts as child 0, so the tabs, being the first data row, are child 1, the one
 * `stickyHeaderIndices` names. `renderItem` tells dishes from the tabs row by `item_name`, which
 * `TABS` must therefore never have.
 */
function Menu({ menu, totalTime }: MenuProps) {
  const tabs = menu.restaurant_categories.map(({ category_id: tab }) => ({ key: tab._id, label: tab.category_name }));
  const [chosen, setChosen] = useState<string>();
  // Until the user picks a tab the first category counts. It is derived and not stored, so there
  // is no state to set when the menu arrives; without categories it is undefined.
  const tab = chosen ?? tabs[0]?.key;
  const list = useRef<FlatList>(null);
  // The head's measured height, which is also the offset at which the tabs reach the top. A ref
  // will do, as nothing drawn depends on it.
  const head = useRef(0);
  // Changes with every scroll event; as state it would render the whole menu each time.
  const scrolled = useRef(0);

  // Starts the new tab at its first dish when the head has been scrolled away. With a head 400
  // high and the list at 900 it jumps to 400, where the tabs are just at the top. At 150 part of
  // the head still shows, and the list stays where it is.
  function choose(key: string) {
    if (scrolled.current > head.current) list.current?.scrollToOffset({ offset: head.current, animated: false });
    setChosen(key);
  }

  return (
    <FlatList<MenuItem | typeof TABS>
      ref={list}
      data={[TABS, ...menu.data.filter((dish) => dish.category_id._id === tab)]}
      // By position: another tab fills the rows that are there, in place of building new ones.
      keyExtractor={(_, index) => String(index)}
      stickyHeaderIndices={[1]}
      // Android loses a sticky row's presses when the rows around it are clipped.
      removeClippedSubviews={false}
      initialNumToRender={5}
      windowSize={4}
      onScroll={({ nativeEvent }) => void (scrolled.current = nativeEvent.contentOffset.y)}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent }) => void (head.current = nativeEvent.layout.height)}>
          <Head menu={menu} totalTime={totalTime} />
        </View>
      }
      renderItem={({ item }) =>
        'item_name' in item ? (
          <Dish dish={item} />
        ) : (
          <Tabs variant="line" accent={PINK} tabs={tabs} value={tab} onChange={choose} style={styles.tabs} />
        )
      }
    />
  );
}

function Head({ menu: { restaurant, prepTime, deliveryTime }, totalTime }: MenuProps) {
  const navigation = useNavigation();
  // Times that are undefined are left out. If all three are, the text is empty and the delivery
  // time isn't drawn; a lone 30 gives "30".
  const minutes = [prepTime, deliveryTime, totalTime].filter((one) => one !== undefined).join(' ');
  return (
    <>
      <Picture uri={mediaUrl(restaurant.restaurant_image)} style={styles.cover} />
      <IconButton
        icon="arrow-back"
        label="Back"
        size={22}
        disc={40}
        fill={D.surface}
        style={styles.back}
        onPress={() => navigation.goBack()}
      />
      <View style={styles.about}>
        <UserText accessibilityRole="header" style={styles.name}>
          {restaurant.restaurant_name}
        </UserText>
        <UserText style={D.font.meta}>{restaurant.manual_address}</UserText>
        <View style={styles.facts}>
          {restaurant.overall_rating ? (
            <UserText style={styles.fact}>{`⭐ ${restaurant.overall_rating}`}</UserText>
          ) : null}
          {minutes ? <UserText style={styles.fact}>{`⏱️ ${t('{{n}} mins delivery', { n: minutes })}`}</UserText> : null}
          <UserText style={styles.fact}>{`🚚 ${t('Free Delivery')}`}</UserText>
        </View>
      </View>
    </>
  );
}

/**
 * The price shown is `final_price` as it comes; the discount is a label beside it, drawn when
 * above 0, and isn't subtracted here.
 */
function Dish({ dish }: { dish: MenuItem }) {
  return (
    <View role="listitem" style={styles.dish}>
      <View style={styles.texts}>
        <UserText numberOfLines={2} style={D.font.name}>
          {dish.item_name}
        </UserText>
        <UserText numberOfLines={2} style={D.font.meta}>
          {dish.description}
        </UserText>
        <View style={styles.price}>
          <UserText style={D.font.name}>{twoDecimals(dish.final_price)}</UserText>
          {dish.discount > 0 ? <Offer>{`${dish.discount}% off`}</Offer> : null}
        </View>
      </View>
      <View>
        <Picture uri={mediaUrl(dish.item_image)} style={styles.picture} />
        <IconButton
          icon="add"
          label="Add"
          size={22}
          disc={34}
          color={PINK}
          fill={D.surface}
          style={styles.add}
          onPress={() => void addToCart(dish)}
        />
      </View>
    </View>
  );
}

/** It alone follows the cart: a "+" draws no dish anew. */
function CartBar() {
  // With an empty cart the left side shows nothing and can't be pressed, while the button opens
  // the cart in either case.
  const navigation = useNavigation();
  const { cartCount, cartTotal, busy } = useCart();
  const open = () => navigation.navigate('FoodViewcart');
  return (
    <BottomBar>
      <Pressable disabled={!cartCount} style={styles.texts} onPress={open}>
        {cartCount ? (
          <Text style={D.font.name}>
            {`${cartCount} items`} | {money(cartTotal)}
          </Text>
        ) : null}
      </Pressable>
      {busy ? <Spinner /> : null}
      <Button title="Check out" colors={foodForm} style={styles.checkOut} onPress={open} />
    </BottomBar>
  );
}

/**
 * `about` is pulled up by its own corner radius, so that its rounded top lies over the cover
 * picture. `tabs` needs a background, or the dishes would show through while passing beneath it.
 * The automatic margin of `price` pushes it to the bottom of the dish's text column.
 */
const styles = StyleSheet.create({
  cover: { height: 210 },
  back: { position: 'absolute', top: 12, start: 12 },
  about: {
    gap: D.space.xs,
    marginTop: -D.radius.xl,
    padding: D.space.lg,
    paddingBottom: D.space.sm,
    borderTopStartRadius: D.radius.xl,
    borderTopEndRadius: D.radius.xl,
    backgroundColor: D.surface,
  },
  name: { ...D.font.title, fontSize: 22 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: D.space.lg, rowGap: 4, marginTop: D.space.xs },
  fact: { ...D.font.meta, color: D.text },
  tabs: { backgroundColor: D.surface },
  dish: {
    flexDirection: 'row',
    gap: 14,
    marginHorizontal: D.space.lg,
    paddingVertical: 14,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
  },
  texts: { flex: 1, gap: D.space.xs },
  price: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, marginTop: 'auto' },
  picture: { width: 104, height: 104, borderRadius: D.radius.lg },
  add: { position: 'absolute', bottom: 6, end: 6, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)' },
  checkOut: { paddingHorizontal: D.space.xxl },
});
