import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { DODOVU_FOOTER_HEIGHT, goTab } from '#/shell/goTab';
import { Badge } from '#/ui/Badge';
import { fetchCart, useCart } from '../shopCart';

const tabs = [
  { label: 'Home', icon: 'home', route: 'HomeScreen' },
  { label: 'Categories', icon: 'grid', route: 'ViewCategories' },
  { label: 'Cart', icon: 'cart', route: 'ViewCart' },
  { label: 'Account', icon: 'person', route: 'ShoppingProfile' },
] as const;
type Tab = (typeof tabs)[number];

export function Footer({
  navigation,
  focused,
}: Pick<ScreenProps<'ShoppingDashboard'>, 'navigation'> & { focused: boolean }) {
  const { cartCount } = useCart();
  const [selected, setSelected] = useState<Tab>(tabs[0]);
  useEffect(() => void fetchCart(), [focused]);

  async function onTabPress(tab: Tab) {
    setSelected(tab);
    if (tab.route === 'ViewCart') await fetchCart();
    if (navigation.isFocused()) goTab(navigation, tab.route);
  }

  return (
    <View style={styles.bar}>
      {tabs.map((tab) => {
        const color = tab === selected ? D.primary : D.textSecondary;
        const count = tab.route === 'ViewCart' ? cartCount : 0;
        return (
          <Pressable
            key={tab.label}
            role="tab"
            aria-selected={tab === selected}
            aria-label={count ? `${t(tab.label)}, ${count}` : t(tab.label)}
            onPress={() => void onTabPress(tab)}
            style={styles.tab}
          >
            <View>
              <Ionicons name={tab === selected ? tab.icon : `${tab.icon}-outline`} size={24} color={color} />
              <Badge count={count} max={9} style={styles.badge} />
            </View>
            <Text numberOfLines={1} style={[styles.label, { color }]}>
              {tab.label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: DODOVU_FOOTER_HEIGHT,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
    backgroundColor: D.surface,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', top: -4, start: 14 },
  label: { fontSize: 11 },
});
