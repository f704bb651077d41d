import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { isVideoAddress } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { alert } from '#/core/tell';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { MenuButton } from '#/ui/Menu';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { adMedia, ctaLabel, type DeliveredAd, reportImpression, trackAdEvent } from '../adDelivery';
import { explainAd, openAd } from './adActions';
import { InStreamAd } from '../InStreamAd';
import { adKey, isVideoAd } from '../inStreamAds';
import { removePost, useIsRemoved } from '../removedPosts';

interface SponsorScreenProps {
  ad?: DeliveredAd | null;
  /** It has been on screen long enough to count as seen. */
  visible?: boolean;
}

/** An ad that stands among the posts. */
export function SponsorScreen({ ad, visible = false }: SponsorScreenProps) {
  const hidden = useIsRemoved(adKey(ad) ?? '');
  return ad && !hidden ? <SponsorCard ad={ad} visible={visible} /> : null;
}

function SponsorCard({ ad, visible }: { ad: DeliveredAd; visible: boolean }) {
  const navigation = useNavigation();
  const inFront = useInFront();
  const [videoOver, setVideoOver] = useState(false);
  const { deliveryId, advertiser, headline, primaryText, description } = ad;
  // A promoted post may hold a video, which only its thumbnail shows.
  const picture = [ad.media?.[0], ad.thumbnail].map(adMedia).find((address) => address && !isVideoAddress(address));

  useEffect(() => {
    if (visible) reportImpression(deliveryId);
  }, [visible, deliveryId]);

  const visitAdvertiser = () => {
    if (!advertiser?._id) return;
    trackAdEvent(deliveryId, 'AD_PROFILE_VISIT');
    navigation.navigate('UserProfile', { userid: advertiser._id, name: advertiser.name, image: advertiser.image });
  };
  const refuse = (eventType: 'AD_HIDE' | 'AD_REPORT') => {
    trackAdEvent(deliveryId, eventType);
    removePost(adKey(ad) ?? '');
    if (eventType === 'AD_REPORT') alert('Thank you', 'We will look at this ad.');
  };

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Pressable accessibilityRole="button" onPress={visitAdvertiser} style={styles.advertiser}>
          <Avatar image={advertiser?.image} />
          <View style={styles.names}>
            <View style={styles.nameLine}>
              <Text notranslate={!!advertiser?.name} numberOfLines={1} style={styles.name}>
                {advertiser?.name || 'Sponsored'}
              </Text>
              {advertiser?.verifiedBadge ? <VerifiedMark /> : null}
            </View>
            <Text style={styles.sponsored}>Sponsored</Text>
          </View>
        </Pressable>
        <MenuButton
          size={20}
          disc={36}
          color={D.textSecondary}
          label="Ad options"
          entries={[
            { label: 'Hide this ad', icon: 'eye-off-outline', onPress: () => refuse('AD_HIDE') },
            { label: 'Report this ad', icon: 'flag-outline', danger: true, onPress: () => refuse('AD_REPORT') },
            {
              label: 'Why am I seeing this?',
              icon: 'information-circle-outline',
              onPress: () => void explainAd(ad, 'Why am I seeing this ad?'),
            },
          ]}
        />
      </View>

      {headline ? (
        <Text notranslate style={styles.headline}>
          {headline}
        </Text>
      ) : null}
      {primaryText ? (
        <Text notranslate style={styles.text}>
          {primaryText}
        </Text>
      ) : null}

      {isVideoAd(ad) ? (
        <View style={styles.media}>
          {videoOver ? null : <InStreamAd ad={ad} active={visible && inFront} onFinished={() => setVideoOver(true)} />}
        </View>
      ) : picture ? (
        <Pressable
          accessibilityRole="link"
          accessibilityLabel={headline || t(ctaLabel(ad))}
          onPress={() => openAd(ad, navigation)}
        >
          <Image source={{ uri: picture }} contentFit="cover" transition={120} style={styles.media} />
        </Pressable>
      ) : null}

      <Pressable
        accessibilityRole="button"
        onPress={() => openAd(ad, navigation)}
        style={({ pressed }) => [styles.bar, pressed && { opacity: 0.7 }]}
      >
        <View style={styles.names}>
          <Text notranslate numberOfLines={1} style={styles.description}>
            {description || advertiser?.name}
          </Text>
        </View>
        <View style={styles.button}>
          <Text numberOfLines={1} style={styles.buttonText}>
            {ctaLabel(ad)}
          </Text>
        </View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: D.card.gap, backgroundColor: D.surface },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: D.card.padding,
    paddingEnd: D.space.xs,
    paddingVertical: D.space.sm,
  },
  advertiser: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: D.space.sm, minHeight: 44 },
  names: { flex: 1, alignItems: 'flex-start' },
  nameLine: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  name: { ...D.font.name, flexShrink: 1 },
  sponsored: { ...D.font.meta, marginTop: 1 },
  headline: { ...D.font.name, paddingHorizontal: D.card.padding, marginBottom: D.space.xs },
  text: { ...D.font.body, paddingHorizontal: D.card.padding, marginBottom: 10 },
  media: {
    height: 220,
    marginHorizontal: D.card.padding,
    borderRadius: D.radius.md,
    overflow: 'hidden',
    backgroundColor: D.fill,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 60,
    paddingHorizontal: D.card.padding,
  },
  description: { ...D.font.body, fontWeight: '600' },
  button: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.md,
    backgroundColor: D.fill,
  },
  buttonText: { fontSize: 14, lineHeight: 20, fontWeight: '700', color: D.text },
});
