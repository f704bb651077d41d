import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactElement } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { HorizontalList } from '#/platform/HorizontalList';
import { IconButton } from '#/ui/IconButton';
import type { ListingAd } from './records';

/** `children` stand at its end. */
export const SectionTitle = ({
  title,
  notranslate,
  children,
}: PropsWithChildren<{ title: string; notranslate?: boolean }>) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" notranslate={notranslate} numberOfLines={2} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

interface SeeAllProps {
  /** The section's title, for screen readers. */
  of: string;
  /** An arrow in a disc, without the words. */
  round?: boolean;
  onPress: () => void;
}

export function SeeAll({ of, round, onPress }: SeeAllProps) {
  const label = t('See all: {{title}}', { title: of });
  if (round)
    return <IconButton icon="chevron-forward" label={label} size={18} disc={32} fill={D.page} onPress={onPress} />;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && { opacity: 0.6 }]}
    >
      <Text style={styles.linkText}>See All</Text>
      <Ionicons name="chevron-forward" size={16} color={D.primary} />
    </Pressable>
  );
}

interface AdStripProps {
  ads: ListingAd[];
  /** Of one card. */
  width: number;
  card: (ad: ListingAd, index: number) => ReactElement;
  /** It comes to rest on a card. */
  snaps?: boolean;
  onEndReached?: () => void;
}

export const STRIP_GAP = 10;

/** Cards side by side. */
export const AdStrip = ({ ads, width, card, snaps, onEndReached = () => undefined }: AdStripProps) => (
  <HorizontalList
    data={ads}
    keyExtractor={(ad) => ad._id}
    initialNumToRender={4}
    windowSize={5}
    contentContainerStyle={styles.strip}
    {...(snaps && { snapToInterval: width + STRIP_GAP, snapToAlignment: 'start', decelerationRate: 'fast' })}
    onEndReached={onEndReached}
    renderItem={({ item, index }) => <View style={{ width, marginEnd: STRIP_GAP }}>{card(item, index)}</View>}
  />
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 36,
    marginTop: D.space.md,
    paddingHorizontal: D.space.lg,
  },
  title: { ...D.font.title, fontSize: 18, flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  linkText: { ...D.font.action, color: D.primary },
  strip: { paddingStart: D.space.lg, paddingEnd: D.space.lg - STRIP_GAP, paddingVertical: D.space.sm },
});
