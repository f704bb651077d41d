import { useNavigation } from '@react-navigation/native';
import { Animated, Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { HOME_ROUTE } from '#/core/navigation/home';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { Point } from '#/platform/MapView';
import { goTab } from '#/shell/goTab';
import { Badge } from '#/ui/Badge';
import { IconButton } from '#/ui/IconButton';
import { useCart } from '../foodCart';
import { FoodColors, SOFT_PINK } from '../FoodColors';
import { Icon } from '../Icon';
import { useLoop } from './useLoop';

const ACTIVE = '#E91E63';

const TABS = [
  { icon: 'home', label: 'home', route: HOME_ROUTE },
  { icon: 'silverware-fork-knife', label: 'Food', route: 'FoodDashboard' },
  { icon: 'shopping-outline', label: 'Carts', route: 'FoodViewcart' },
  { icon: 'account-outline', label: 'Account', route: 'FoodProfile' },
] as const;

interface CustomTabBarProps {
  place?: Point;
  moving: boolean;
  /** The offers are those around a place. */
  onNoPlace: () => void;
}

export function CustomTabBar({ place, moving, onNoPlace }: CustomTabBarProps) {
  const navigation = useNavigation();
  const { cartCount } = useCart();
  const openOffers = () =>
    place
      ? navigation.navigate('DiscountOfferModal', { latitude: place.latitude, longitude: place.longitude })
      : onNoPlace();
  return (
    <View>
      <View style={styles.banner}>
        <Pressable accessibilityRole="button" style={styles.deal} onPress={openOffers}>
          <AnimatedIcon moving={moving} />
          <View style={styles.grow}>
            <Text style={styles.offer}>offer 25%</Text>
            <Text numberOfLines={1} style={styles.small}>
              Flash Deals: limited time offers
            </Text>
          </View>
          <View style={[styles.timer, clockwise]}>
            <Text style={styles.digits}>44</Text>
            <Text style={D.font.name}>:</Text>
            <Text style={styles.digits}>31</Text>
          </View>
        </Pressable>
        <IconButton icon="close" label="Close" size={16} disc={28} color={D.textSecondary} onPress={() => {}} />
      </View>
      <View style={styles.tabs}>
        {TABS.map(({ icon, label, route }) => {
          const color = route === 'FoodDashboard' ? ACTIVE : '#757575';
          return (
            <Pressable
              key={route}
              role="tab"
              aria-label={t(label)}
              style={styles.tab}
              onPress={() => goTab(navigation, route)}
            >
              <View>
                <Icon type="MaterialCommunityIcons" name={icon} size={26} color={color} />
                {route === 'FoodViewcart' ? <Badge count={cartCount} max={Infinity} style={styles.badge} /> : null}
              </View>
              <Text numberOfLines={1} style={[styles.small, { color }]}>
                {label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

function AnimatedIcon({ moving }: { moving: boolean }) {
  const rotate = useLoop(1250, moving).interpolate({
    inputRange: [0, 150, 300, 450, 1250],
    outputRange: ['0deg', '15deg', '-15deg', '0deg', '0deg'],
  });
  const scale = useLoop(800, moving).interpolate({ inputRange: [0, 400, 800], outputRange: [1, 1.2, 1] });
  return (
    <Animated.View style={{ transform: [{ rotate }, { scale }] }}>
      <Icon type="MaterialIcons" name="alarm" size={35} color={ACTIVE} />
    </Animated.View>
  );
}

// Minutes stand left of seconds in every language.
const clockwise: ViewStyle = { direction: 'ltr' };

const styles = StyleSheet.create({
  grow: { flex: 1 },
  banner: { flexDirection: 'row', alignItems: 'flex-start', backgroundColor: SOFT_PINK },
  deal: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingStart: D.space.lg,
    paddingVertical: D.space.sm,
  },
  offer: { ...D.font.title, color: ACTIVE },
  small: { fontSize: 12, color: D.textSecondary },
  timer: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  digits: {
    ...D.font.action,
    color: FoodColors.theme_fg,
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: D.radius.sm,
    backgroundColor: FoodColors.theme_bg_two,
  },
  tabs: { flexDirection: 'row', height: 62, borderTopWidth: StyleSheet.hairlineWidth, borderColor: D.hairline },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  badge: { position: 'absolute', top: -5, start: 15 },
});
