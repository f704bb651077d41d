import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { getLanguage, t } from '#/i18n/t';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { AdPicture } from '../AdCard';
import { NoAds } from '../NoAds';
import type { ListingAd } from '../records';
import { fetchOwnAds } from './accountApi';

interface OwnAdsProps {
  which: 'live' | 'all';
  /** What can be done with an ad, at the foot of its card. */
  controls?: (ad: ListingAd) => ReactNode;
}

export function OwnAds({ which, controls }: OwnAdsProps) {
  const ads = usePagedList<ListingAd>({
    name: ['ownAds', which],
    load: (next, signal) => fetchOwnAds(which, next, signal),
    idOf: (ad) => ad._id,
  });
  return (
    <Screen background={D.page}>
      <PagedList
        list={ads}
        keyExtractor={(ad) => ad._id}
        contentContainerStyle={styles.list}
        empty={<NoAds icon="pricetags-outline" />}
        renderItem={({ item: ad }) => (
          <View style={styles.card}>
            <AdPicture ad={ad} style={styles.picture} />
            <View style={styles.body}>
              <View style={styles.head}>
                <UserText numberOfLines={controls ? 1 : undefined} style={styles.title}>
                  {ad.shortTitle || t('Untitled')}
                </UserText>
                <StatusBadge status={ad.status} />
              </View>
              {controls?.(ad)}
            </View>
          </View>
        )}
      />
    </Screen>
  );
}

// An ad's "live" is no broadcast, so it has words of its own in other languages.
const statusText = (status: string) => (getLanguage() !== 'en' && status === 'live' ? t('Published') : t(status));

export const StatusBadge = ({ status }: { status: string }) =>
  status ? (
    <Text notranslate style={[styles.badge, { backgroundColor: status === 'draft' ? '#E67700' : D.online }]}>
      {statusText(status).toUpperCase()}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  list: { gap: D.space.md, padding: D.space.md },
  card: { borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.surface },
  picture: { height: 170, borderRadius: 0 },
  body: { gap: D.space.md, padding: D.space.md },
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm },
  title: { ...D.font.name, flex: 1 },
  badge: {
    paddingHorizontal: D.space.sm,
    paddingVertical: 3,
    borderRadius: D.radius.sm,
    overflow: 'hidden',
    fontSize: 11,
    fontWeight: '700',
    color: D.onPrimary,
  },
});
