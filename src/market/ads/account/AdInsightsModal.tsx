import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { LeftToRight } from '#/platform/LeftToRight';
import type { IconName } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import { AdPicture } from '../AdCard';
import type { ListingAd } from '../records';
import { StatusBadge } from './OwnAds';

/** Of its figures only the views are the ad's own: the server counts nothing else. */
export const AdInsightsModal = ({ ad, onClose }: { ad: ListingAd; onClose: () => void }) => (
  <Sheet visible placement="center" title="My Ad Insights" onClose={onClose}>
    <View style={styles.content}>
      <View style={styles.ad}>
        <AdPicture ad={{ images: [] }} style={styles.tile} />
        <View style={styles.texts}>
          <UserText numberOfLines={2} style={D.font.name}>
            {ad.shortTitle}
          </UserText>
          <UserText style={D.font.meta}>{ad.price}</UserText>
        </View>
        <StatusBadge status={ad.status} />
      </View>
      <View style={styles.box}>
        <Text style={D.font.name}>Pricing Insights</Text>
        <Text style={D.font.meta}>Compare your asking price</Text>
        <LeftToRight style={styles.scale}>
          <View style={styles.aroundPointer}>
            <Text style={styles.fair}>Fair Price AED 1500</Text>
            <Ionicons name="caret-down" size={16} color={D.primary} />
          </View>
          <View style={styles.track}>
            <View style={styles.range} />
          </View>
          <View style={styles.ends}>
            <UserText style={D.font.tiny}>AED 1000</UserText>
            <UserText style={D.font.tiny}>AED 2850</UserText>
          </View>
        </LeftToRight>
      </View>
      <View style={styles.figures}>
        <StatBox label="Impressions" value={89} icon="megaphone-outline" />
        <StatBox label="Ad Views" value={ad.viewsCount} icon="eye-outline" />
      </View>
      <View style={styles.figures}>
        <StatBox label="Phone Calls" value={6} icon="call-outline" />
        <StatBox label="Whatsapps" value={6} icon="logo-whatsapp" />
      </View>
    </View>
  </Sheet>
);

const StatBox = ({ label, value, icon }: { label: string; value: number; icon: IconName }) => (
  <View style={[styles.box, styles.texts]}>
    <Text style={styles.value}>{value}</Text>
    <Text style={D.font.meta}>{label}</Text>
    <Ionicons name={icon} size={18} color={D.primary} style={styles.corner} />
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 10, paddingHorizontal: D.space.lg, paddingBottom: D.space.xs },
  ad: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, marginBottom: D.space.xs },
  tile: { width: 56, height: 56, borderRadius: D.radius.md },
  texts: { flex: 1, gap: 2 },
  box: { gap: 2, padding: D.space.md, borderRadius: D.radius.lg, borderWidth: 1, borderColor: D.hairline },
  scale: { marginTop: D.space.md },
  // Its middle is at 40% of the scale.
  aroundPointer: { width: '80%', alignItems: 'center' },
  fair: {
    ...D.font.meta,
    fontWeight: '700',
    color: D.primary,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: D.radius.md,
    overflow: 'hidden',
    backgroundColor: D.primarySoft,
  },
  track: { height: 8, alignItems: 'center', borderRadius: 4, backgroundColor: D.fill },
  range: { width: '60%', height: 8, borderRadius: 4, backgroundColor: D.primary },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 6 },
  figures: { flexDirection: 'row', gap: 10 },
  value: { fontSize: 24, fontWeight: '800', color: D.text },
  corner: { position: 'absolute', top: D.space.md, end: D.space.md },
});
