import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { goTab } from '../goTab';

/** The hub's own bottom bar. "Home" is the hub itself. */
export function BottomNav() {
  const navigation = useNavigation();
  return (
    <View style={styles.bar}>
      <Item label="Home" selected>
        <Icon name="home" color="#007AFF" />
      </Item>
      <Item label="Videos" onPress={() => goTab(navigation, 'VideoDashboard')}>
        <Icon name="play-circle-outline" color="#555555" />
      </Item>
      <Item label="Live" onPress={() => goTab(navigation, 'ListofLive')}>
        <LiveBadge />
      </Item>
      <Item label="Marketplace" onPress={() => goTab(navigation, 'MarketPlace')}>
        <Icon name="storefront-outline" color="#000000" />
      </Item>
      <Item label="Menu" onPress={() => goTab(navigation, 'MyProfile')}>
        <Icon name="menu" color="#555555" />
      </Item>
    </View>
  );
}

const Icon = (props: ComponentProps<typeof Ionicons>) => <Ionicons size={25} {...props} />;

const Item = ({
  label,
  selected,
  onPress,
  children,
}: PropsWithChildren<{ label: string; selected?: boolean; onPress?: () => void }>) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    aria-selected={selected}
    onPress={onPress}
    style={({ pressed }) => [styles.item, pressed && { opacity: 0.6 }]}
  >
    {children}
  </Pressable>
);

/** It beats while it is seen. */
function LiveBadge() {
  const [size] = useState(() => new Animated.Value(1));
  const inFront = useInFront();
  useEffect(() => {
    if (!inFront) return;
    // As an interaction it would keep the lists of every screen above the hub from drawing their next rows.
    const grow = (toValue: number) =>
      Animated.timing(size, { toValue, duration: 600, useNativeDriver: true, isInteraction: false });
    const beat = Animated.loop(Animated.sequence([grow(1.05), grow(1)]));
    beat.start();
    return () => beat.stop();
  }, [size, inFront]);
  return (
    <Animated.View style={[styles.live, { transform: [{ scale: size }] }]}>
      <Text style={styles.liveText}>LIVE</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: 50,
    backgroundColor: D.surface,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  item: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  live: { paddingHorizontal: D.space.md, paddingVertical: 5, borderRadius: D.radius.pill, backgroundColor: '#E91E63' },
  liveText: { fontSize: 12, fontWeight: '800', color: D.onPrimary },
});
