// What the pages of ads are put together from. Each draws nothing when the ad doesn't have it.
import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';

/** The first block, right under the pictures. */
export const AdSummary = ({ children }: PropsWithChildren) => <View style={styles.summary}>{children}</View>;

export const AdSection = ({ title, children }: PropsWithChildren<{ title?: string }>) => (
  <View style={styles.section}>
    {title ? (
      <Text accessibilityRole="header" style={D.font.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

/** `children` stand beside it. */
export const PriceLine = ({ price, children }: { price: string; children?: ReactNode }) =>
  price || children ? (
    <View style={styles.priceLine}>
      {price ? <UserText style={styles.price}>{price}</UserText> : null}
      {children}
    </View>
  ) : null;

export const AdTitle = ({ title }: { title: string }) =>
  title ? (
    <UserText accessibilityRole="header" style={styles.title}>
      {title}
    </UserText>
  ) : null;

export const Description = ({ text }: { text: string }) =>
  text ? (
    <UserText selectable style={styles.description}>
      {text}
    </UserText>
  ) : null;

export const PlaceLine = ({ place }: { place: string }) =>
  place ? (
    <View style={styles.fact}>
      <Ionicons name="location-outline" size={18} color={D.textSecondary} />
      <UserText style={styles.place}>{place}</UserText>
    </View>
  ) : null;

/** Key facts, each behind its icon. */
export function Facts({ facts }: { facts: [IconName, string][] }) {
  const known = facts.filter(([, value]) => value);
  return known.length ? (
    <View style={styles.facts}>
      {known.map(([icon, value]) => (
        <View key={icon} style={styles.fact}>
          <Ionicons name={icon} size={18} color={D.textSecondary} />
          <Text style={styles.factText}>{value}</Text>
        </View>
      ))}
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  summary: { gap: 10, padding: D.space.lg },
  section: {
    gap: D.space.md,
    marginHorizontal: D.space.lg,
    paddingVertical: D.space.lg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  priceLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: D.space.sm },
  price: { flexShrink: 1, fontSize: 24, fontWeight: '800', color: D.text },
  title: { ...D.font.title, fontSize: 18, lineHeight: 25 },
  description: { ...D.font.body, lineHeight: 22 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: D.space.lg, rowGap: D.space.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  factText: { ...D.font.action, flexShrink: 1, color: D.text },
  place: { ...D.font.body, flexShrink: 1, color: D.textSecondary },
});
