import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { alert } from '#/core/tell';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { adMedia, ctaLabel, type DeliveredAd, reportImpression, trackAdEvent } from './adDelivery';
import { explainAd, openAd } from './ads/adActions';
import { hideAd, useIsHidden } from './ads/hiddenAds';
import { InStreamAd } from './InStreamAd';
import { adKey, isVideoAd } from './inStreamAds';

interface SponsorScreenProps {
  ad?: DeliveredAd | null;
  /** It has been on screen long enough to count as seen. */
  visible?: boolean;
}

/** An ad that stands among the posts. */
export function SponsorScreen({ ad, visible = false }: SponsorScreenProps) {
  const hidden = useIsHidden(adKey(ad));
  return ad && !hidden ? <SponsorCard ad={ad} visible={visible} /> : null;
}

function SponsorCard({ ad, visible }: { ad: DeliveredAd; visible: boolean }) {
  const navigation = useNavigation();
  const [menuOpen, setMenuOpen] = useState(false);
  const [videoOver, setVideoOver] = useState(false);
  const { deliveryId, advertiser, headline, primaryText, description } = ad;
  const picture = adMedia(ad.media?.[0]) ?? adMedia(ad.thumbnail);

  useEffect(() => {
    if (visible) reportImpression(deliveryId);
  }, [visible, deliveryId]);

  const visitAdvertiser = () => {
    if (!advertiser?._id) return;
    trackAdEvent(deliveryId, 'AD_PROFILE_VISIT');
    navigation.navigate('UserProfile', { userid: advertiser._id, name: advertiser.name, image: advertiser.image });
  };
  const report = () => {
    trackAdEvent(deliveryId, 'AD_REPORT');
    hideAd(adKey(ad));
    alert('Thank you', 'We will look at this ad.');
  };
  const hide = () => {
    trackAdEvent(deliveryId, 'AD_HIDE');
    hideAd(adKey(ad));
  };

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Pressable accessibilityRole="button" onPress={visitAdvertiser} style={styles.advertiser}>
          <Avatar image={advertiser?.image} />
          <View style={styles.names}>
            <View style={styles.nameLine}>
              <Text notranslate={!!advertiser?.name} numberOfLines={1} style={styles.name}>{advertiser?.name || 'Sponsored'}</Text>
              {advertiser?.verifiedBadge ? <VerifiedMark /> : null}
            </View>
            <Text style={styles.sponsored}>Sponsored</Text>
          </View>
        </Pressable>
        <Pressable accessibilityRole="button" accessibilityLabel={t('Ad options')} onPress={() => setMenuOpen(!menuOpen)} style={({ pressed }) => [styles.options, pressed && { backgroundColor: D.page }]}>
          <Ionicons name="ellipsis-horizontal" size={20} color={D.textSecondary} />
        </Pressable>
      </View>

      {headline ? <Text notranslate style={styles.headline}>{headline}</Text> : null}
      {primaryText ? <Text notranslate style={styles.text}>{primaryText}</Text> : null}

      {picture ? (
        <View style={styles.media}>
          {isVideoAd(ad) ? (
            videoOver ? null : <InStreamAd ad={ad} active={visible} onFinished={() => setVideoOver(true)} />
          ) : (
            <Pressable accessibilityRole="link" accessibilityLabel={headline || t(ctaLabel(ad))} onPress={() => openAd(ad, navigation)} style={StyleSheet.absoluteFill}>
              <Image source={{ uri: picture }} contentFit="cover" transition={120} style={StyleSheet.absoluteFill} />
            </Pressable>
          )}
        </View>
      ) : null}

      <Pressable accessibilityRole="button" onPress={() => openAd(ad, navigation)} style={({ pressed }) => [styles.bar, pressed && { opacity: 0.7 }]}>
        <View style={styles.names}><Text notranslate numberOfLines={1} style={styles.description}>{description || advertiser?.name}</Text></View>
        <View style={styles.button}><Text numberOfLines={1} style={styles.buttonText}>{ctaLabel(ad)}</Text></View>
      </Pressable>

      {menuOpen ? (
        <>
          <Pressable accessibilityLabel={t('Close')} style={StyleSheet.absoluteFill} onPress={() => setMenuOpen(false)} />
          <View style={styles.menu}>
            <MenuRow title="Hide this ad" onPress={hide} />
            <MenuRow title="Report this ad" danger onPress={report} />
            <MenuRow
              title="Why am I seeing this?"
              onPress={() => {
                setMenuOpen(false);
                void explainAd(ad, 'Why am I seeing this ad?');
              }}
            />
          </View>
        </>
      ) : null}
    </View>
  );
}

const MenuRow = ({ title, danger, onPress }: { title: string; danger?: boolean; onPress: () => void }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.menuRow, pressed && { backgroundColor: D.page }]}>
    <Text style={[styles.menuText, danger && { color: D.danger }]}>{title}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: { marginBottom: D.card.gap, backgroundColor: D.surface },
  header: { flexDirection: 'row', alignItems: 'center', paddingStart: D.card.padding, paddingEnd: 4, paddingVertical: 8 },
  advertiser: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  names: { flex: 1, alignItems: 'flex-start' },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { ...D.font.name, flexShrink: 1 },
  sponsored: { ...D.font.meta, marginTop: 1 },
  options: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  headline: { ...D.font.name, paddingHorizontal: D.card.padding, marginBottom: 4 },
  text: { ...D.font.body, paddingHorizontal: D.card.padding, marginBottom: 10 },
  media: { height: 220, backgroundColor: D.fill },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: D.card.padding },
  description: { ...D.font.body, fontWeight: '600' },
  button: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 16, borderRadius: D.radius.md, backgroundColor: D.fill },
  buttonText: { fontSize: 14, fontWeight: '700', color: D.text },
  menu: {
    position: 'absolute', top: 54, end: 12, minWidth: 200, borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.surface,
    boxShadow: '0 4px 16px rgba(0,0,0,0.2)',
  },
  menuRow: { minHeight: 46, justifyContent: 'center', paddingHorizontal: 16 },
  menuText: { fontSize: 15, fontWeight: '500', color: D.text },
});
