import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';
import { AdPicture } from './AdCard';
import { AdStrip, SectionTitle } from './AdStrip';
import type { ListingAd } from './records';

/** The user's unfinished ads; nothing while there are none. */
export function DraftList({ drafts = [], onOpen }: { drafts?: ListingAd[]; onOpen: (draft: ListingAd) => void }) {
  if (!drafts.length) return null;
  return (
    <View>
      <SectionTitle title="Complete your ads and get live" />
      <AdStrip
        ads={drafts}
        width={272}
        card={(ad, index) => (
          <Pressable
            accessibilityRole="button"
            onPress={() => onOpen(ad)}
            style={({ pressed }) => [styles.card, index % 2 === 1 && styles.second, pressed && { opacity: 0.75 }]}
          >
            <AdPicture ad={ad} missing="No Image" style={styles.picture} />
            <View style={styles.texts}>
              <Text style={styles.status}>{ad.status}</Text>
              <Text notranslate={!!ad.shortTitle} numberOfLines={1} style={D.font.name}>
                {ad.shortTitle || 'Untitled'}
              </Text>
              {ad.description ? (
                <UserText numberOfLines={1} style={D.font.meta}>
                  {ad.description}
                </UserText>
              ) : null}
            </View>
          </Pressable>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    padding: D.space.sm,
    borderRadius: 16,
    backgroundColor: D.primarySoft,
  },
  second: { backgroundColor: D.page },
  picture: { width: 76, height: 76 },
  texts: { flex: 1, gap: 3 },
  status: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: D.space.sm,
    paddingVertical: 2,
    borderRadius: D.radius.sm,
    backgroundColor: D.primary,
    color: D.onPrimary,
    fontSize: 11,
    fontWeight: '700',
    textTransform: 'capitalize',
  },
});
