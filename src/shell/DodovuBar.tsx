import Ionicons from '@expo/vector-icons/Ionicons';
import { CommonActions, useNavigation } from '@react-navigation/native';
import { type ComponentType, type PropsWithChildren, useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRootBottomInset } from '#/core/keyboardOcclusion';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import type { RouteName } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { keyboard } from '#/platform/keyboard';
import type { IconName } from '#/ui/IconButton';
import { Menu, type MenuEntry } from '#/ui/Menu';
import { DODOVU_FOOTER_HEIGHT, goTab, type TabNavigation } from './goTab';

interface Tab {
  title: string;
  label: string;
  icon: IconName;
  route: RouteName;
  params?: object;
  /** Routes on which this tab is the current one. */
  on: string[];
}

const home: Tab = {
  title: 'Home',
  label: 'Home feed',
  icon: 'home',
  route: 'HomeDodovu',
  on: ['HomeDodovu', 'HomeScreen'],
};
const reels: Tab = {
  title: 'Reels',
  label: 'Reels',
  icon: 'videocam',
  route: 'ShowReel',
  params: { reel: [] },
  on: ['ShowReel'],
};
const market: Tab = {
  title: 'Market',
  label: 'Marketplace',
  icon: 'storefront',
  route: 'MarketPlace',
  on: ['MarketPlace'],
};
const profile: Tab = {
  title: 'Profile',
  label: 'Your profile and settings',
  icon: 'menu',
  route: 'MyProfile',
  on: ['MyProfile'],
};

const createEntries: (Omit<MenuEntry, 'onPress'> & { route: RouteName; params?: object })[] = [
  { label: 'Post', icon: 'document-text-outline', iconColor: '#000000', route: 'CreatePost' },
  { label: 'Reel', icon: 'film-outline', iconColor: D.textSecondary, route: 'NewReels' },
  {
    label: 'Story',
    icon: 'add-circle-outline',
    iconColor: D.textSecondary,
    route: 'CreateStory',
    params: { itemdata: [] },
  },
  { label: 'Live', icon: 'videocam-outline', iconColor: D.textSecondary, route: 'ListofLive' },
];

/** The screen with the social bottom bar below it. */
export function withDodovuFooter<Props extends object>(Screen: ComponentType<Props>) {
  const WithFooter = (props: Props) => (
    <View style={styles.screen}>
      <View style={styles.content}>
        <Screen {...props} />
      </View>
      <Footerpage />
    </View>
  );
  WithFooter.displayName = `withDodovuFooter(${Screen.displayName || Screen.name || 'Screen'})`;
  return WithFooter;
}

/** A row of `BottomBarItem`s at the foot of a screen. It makes way for the keyboard. */
export function BottomBar({ children }: PropsWithChildren) {
  const insets = useSafeAreaInsets();
  const [typing, setTyping] = useState(false);
  useEffect(() => keyboard.listen((place) => setTyping(!!place)), []);
  if (typing) return null;
  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View style={styles.row}>{children}</View>
    </View>
  );
}

export function Footerpage() {
  const navigation = useNavigation();
  const current = useCurrentRoute((route) => route.name);
  const [creating, setCreating] = useState(false);

  const open = (tab: Tab) => {
    setCreating(false);
    goTab(navigation, tab.route, tab.params);
  };
  const item = (tab: Tab) => (
    <BottomBarItem key={tab.route} {...tab} active={tab.on.includes(current)} onPress={() => open(tab)} />
  );
  return (
    <BottomBar>
      {item(home)}
      {item(reels)}
      <BottomBarItem
        title="Create"
        label="Create post, story or reel"
        icon="add-circle"
        onPress={() => setCreating(!creating)}
      />
      {item(market)}
      {item(profile)}
      {creating ? <ModalFooter onClose={() => setCreating(false)} navigation={navigation} /> : null}
    </BottomBar>
  );
}

/** `children` lie over the icon, as a badge does. */
interface ItemProps extends PropsWithChildren {
  title: string;
  label: string;
  icon: IconName;
  /** Missing for what isn't a tab. */
  active?: boolean;
  onPress: () => void;
}

export function BottomBarItem({ title, label, icon, active, onPress, children }: ItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      aria-selected={active}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && { opacity: 0.6 }]}
    >
      <Ionicons
        name={(active === false ? `${icon}-outline` : icon) as IconName}
        size={24}
        color={active ? D.primary : '#000000'}
      />
      <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.label, active && styles.active]}>
        {title}
      </Text>
      {children}
    </Pressable>
  );
}

/** The four ways to publish something. */
export function ModalFooter({ onClose, navigation }: { onClose: () => void; navigation: TabNavigation }) {
  const bottomInset = useRootBottomInset();
  return (
    <Menu
      entries={createEntries.map(({ route, params, ...entry }) => ({
        ...entry,
        onPress: () => navigation.dispatch(CommonActions.navigate(route, params)),
      }))}
      onClose={onClose}
      style={[styles.menu, { bottom: bottomInset + 60 }]}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: D.page },
  content: { flex: 1, width: '100%', maxWidth: D.column.wide, alignSelf: 'center', backgroundColor: D.surface },
  bar: { backgroundColor: D.surface, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: D.divider },
  row: {
    flexDirection: 'row',
    height: DODOVU_FOOTER_HEIGHT,
    width: '100%',
    maxWidth: D.column.wide,
    alignSelf: 'center',
    paddingHorizontal: 6,
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  // On the smallest phones a long word needs a little of the space beside its tab.
  label: { fontSize: 10, color: D.textSecondary, marginHorizontal: -6, maxWidth: '120%' },
  active: { color: D.primary, fontWeight: '600' },
  menu: { width: 180, alignSelf: 'center' },
});
