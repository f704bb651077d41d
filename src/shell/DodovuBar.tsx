import Ionicons from '@expo/vector-icons/Ionicons';
import { CommonActions, useNavigation } from '@react-navigation/native';
import { type ComponentProps, type ComponentType, useEffect, useState } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import type { RouteName } from '#/core/navigation/route';
import { t } from '#/i18n/t';
import { keyboard } from '#/platform/keyboard';
import { DODOVU_FOOTER_HEIGHT, goTab, type TabNavigation, WIDEST } from './goTab';

type Icon = ComponentProps<typeof Ionicons>['name'];

interface Tab {
  title: string;
  label: string;
  icon: Icon;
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

const entries: { title: string; icon: Icon; color: string; route: RouteName; params?: object }[] = [
  { title: 'Post', icon: 'document-text-outline', color: '#000000', route: 'CreatePost' },
  { title: 'Reel', icon: 'film-outline', color: '#65676B', route: 'NewReels' },
  { title: 'Story', icon: 'add-circle-outline', color: '#65676B', route: 'CreateStory', params: { itemdata: [] } },
  { title: 'Live', icon: 'videocam-outline', color: '#65676B', route: 'ListofLive' },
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

export function Footerpage() {
  const navigation = useNavigation();
  const insets = useSafeAreaInsets();
  const current = useCurrentRoute((route) => route.name);
  const [creating, setCreating] = useState(false);
  const [typing, setTyping] = useState(false);
  useEffect(() => keyboard.listen((place) => setTyping(!!place)), []);
  if (typing) return null;

  const open = (tab: Tab) => {
    setCreating(false);
    goTab(navigation, tab.route, tab.params);
  };
  const item = (tab: Tab) => (
    <Item key={tab.route} {...tab} active={tab.on.includes(current)} onPress={() => open(tab)} />
  );
  return (
    <View style={[styles.bar, { paddingBottom: insets.bottom }]}>
      <View style={styles.row}>
        {item(home)}
        {item(reels)}
        <Item
          title="Create"
          label="Create post, story or reel"
          icon="add-circle"
          onPress={() => setCreating(!creating)}
        />
        {item(market)}
        {item(profile)}
      </View>
      {creating ? <ModalFooter onClose={() => setCreating(false)} navigation={navigation} /> : null}
    </View>
  );
}

interface ItemProps {
  title: string;
  label: string;
  icon: Icon;
  /** Missing for what isn't a tab. */
  active?: boolean;
  onPress: () => void;
}

function Item({ title, label, icon, active, onPress }: ItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(label)}
      aria-selected={active}
      onPress={onPress}
      style={({ pressed }) => [styles.item, pressed && { opacity: 0.6 }]}
    >
      <Ionicons
        name={(active === false ? `${icon}-outline` : icon) as Icon}
        size={24}
        color={active ? '#1877F2' : '#000000'}
      />
      <Text numberOfLines={1} style={[styles.label, active && styles.active]}>
        {title}
      </Text>
    </Pressable>
  );
}

/** The four ways to publish something. */
export function ModalFooter({ onClose, navigation }: { onClose: () => void; navigation: TabNavigation }) {
  const checkPost = (entry: (typeof entries)[number]) => {
    onClose();
    navigation.dispatch(CommonActions.navigate(entry.route, entry.params));
  };
  return (
    <Modal transparent animationType="fade" onRequestClose={onClose}>
      <SafeAreaProvider>
        <Pressable accessibilityLabel={t('Close')} style={StyleSheet.absoluteFill} onPress={onClose} />
        <SafeAreaView edges={['bottom']} pointerEvents="box-none" style={styles.layer}>
          <View style={styles.panel}>
            {entries.map((entry) => (
              <Pressable
                key={entry.title}
                accessibilityRole="button"
                onPress={() => checkPost(entry)}
                style={({ pressed }) => [styles.entry, pressed && { backgroundColor: '#F0F2F5' }]}
              >
                <Ionicons name={entry.icon} size={22} color={entry.color} />
                <Text style={styles.entryTitle}>{entry.title}</Text>
              </Pressable>
            ))}
          </View>
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#F0F2F5' },
  content: { flex: 1, width: '100%', maxWidth: WIDEST, alignSelf: 'center', backgroundColor: '#ffffff' },
  bar: { backgroundColor: '#ffffff', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#CED0D4' },
  row: { flexDirection: 'row', height: DODOVU_FOOTER_HEIGHT, width: '100%', maxWidth: WIDEST, alignSelf: 'center' },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  // On the smallest phones a long word needs a little of its neighbours' room.
  label: { fontSize: 10, color: '#65676B', marginHorizontal: -4 },
  active: { color: '#1877F2', fontWeight: '600' },
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  panel: {
    width: 180,
    marginBottom: 60,
    paddingVertical: 6,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: '#ffffff',
    boxShadow: '0 4px 20px rgba(0,0,0,0.22)',
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 48, paddingHorizontal: 18 },
  entryTitle: { fontSize: 15, fontWeight: '500', color: '#050505' },
});
