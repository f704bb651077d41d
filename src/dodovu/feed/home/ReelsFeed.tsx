import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useState } from 'react';
import {
  Dimensions,
  FlatList,
  Pressable,
  StyleSheet,
  Text,
  View,
  type ViewabilityConfigCallbackPairs,
} from 'react-native';
import { useInFront } from '#/core/inFront';
import mediaUrl from '#/core/media/mediaUrl';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import type { DodovuPost } from '../records';
import { useRemovedIds } from '../removedPosts';
import { fetchNewestReels } from './homeApi';
import { useIsHeaderOnScreen } from './onScreen';
import { Pulse } from '#/ui/Pulse';
import { REELS_RAIL } from './useTimeline';

const size = Dimensions.get('window').width >= 768 ? { width: 150, height: 180 } : { width: 130, height: 170 };

const isVideo = (address: string, { media }: DodovuPost) =>
  media?.[0]?.type === 'video' || /\.(mp4|mov|webm|avi|m3u8)$/i.test(address.split('?')[0]);

/** A row of reels. The first one in sight plays by itself, without sound. */
export function ReelsFeed({ userid = '' }: { userid?: string }) {
  const navigation = useNavigation();
  const focused = useIsFocused();
  const inFront = useInFront();
  const onScreen = useIsHeaderOnScreen();
  const { data: newest = [], status } = useServerData({
    name: [REELS_RAIL],
    load: () => fetchNewestReels(userid || undefined),
    enabled: focused,
  });
  const removed = useRemovedIds();
  const reels = newest.filter((reel) => !removed.includes(reel._id));

  const [inSight, setInSight] = useState<string>();
  const [watchTiles] = useState((): ViewabilityConfigCallbackPairs => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: 80 },
      onViewableItemsChanged: ({ viewableItems: [first] }) => first && setInSight(first.key),
    },
  ]);
  const first = reels.some((reel) => reel._id === inSight) ? inSight : reels[0]?._id;

  if (status === 'loading')
    return (
      <View style={styles.rail}>
        <Pulse>
          <View style={[styles.tiles, styles.waiting]}>
            {[1, 2, 3].map((key) => (
              <View key={key} style={[styles.tile, { backgroundColor: D.fill }]} />
            ))}
          </View>
        </Pulse>
      </View>
    );
  if (!reels.length) {
    return (
      <View style={[styles.rail, styles.none]}>
        <Ionicons name="videocam-outline" size={28} color={D.textTertiary} />
        <Text style={styles.hint}>No reels to show. Pull down to refresh the feed.</Text>
      </View>
    );
  }
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={reels}
      keyExtractor={(reel) => reel._id}
      initialNumToRender={3}
      windowSize={3}
      viewabilityConfigCallbackPairs={watchTiles}
      style={styles.rail}
      contentContainerStyle={styles.tiles}
      renderItem={({ item }) => (
        <Tile
          reel={item}
          first={onScreen && item._id === first}
          paused={!inFront}
          onPress={() => navigation.navigate('SingleReel', { reel: [item], userid })}
        />
      )}
    />
  );
}

interface TileProps {
  reel: DodovuPost;
  /** Has the row's one player. It stays under other screens: an iPhone would load the reel again at every return. */
  first: boolean;
  paused: boolean;
  onPress: () => void;
}

function Tile({ reel, first, paused, onPress }: TileProps) {
  const address = mediaUrl(reel.videoUrl);
  const video = !!address && isVideo(address, reel);
  const still = video ? mediaUrl(reel.thumbnail) : address;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={reel.videoTitle || t('Reel')}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && { opacity: 0.7 }]}
    >
      {still ? (
        <Image source={{ uri: still }} contentFit="cover" transition={120} style={StyleSheet.absoluteFill} />
      ) : null}
      {video && first ? (
        <Video
          source={{ uri: address }}
          muted
          repeat
          paused={paused}
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      {video && !first ? <Ionicons name="play-circle" size={42} color={V.text} style={styles.play} /> : null}
      {address ? null : <Text style={styles.missing}>No Media</Text>}
      <View style={styles.author}>
        <Avatar image={reel.userInfo?.image} size={32} />
      </View>
      {reel.videoTitle ? (
        <View style={styles.band}>
          <UserText numberOfLines={2} style={styles.title}>
            {reel.videoTitle}
          </UserText>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rail: { marginTop: D.card.gap, minHeight: size.height + 24, backgroundColor: D.surface },
  tiles: { flexDirection: 'row', gap: D.space.sm, padding: D.space.md },
  // The last placeholder is cut at the edge, as a real tile is.
  waiting: { overflow: 'hidden' },
  tile: {
    ...size,
    borderRadius: D.radius.lg,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.background,
  },
  play: { opacity: 0.9, ...V.textShadow },
  missing: { ...V.font.meta },
  author: {
    position: 'absolute',
    top: 8,
    start: 8,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.9)',
  },
  band: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingHorizontal: D.space.sm,
    paddingVertical: 6,
    backgroundColor: V.scrimStrong,
  },
  title: { ...V.font.meta, lineHeight: 16, color: V.text, ...V.textShadow },
  none: { alignItems: 'center', justifyContent: 'center', gap: D.space.sm, paddingHorizontal: 32 },
  hint: { ...D.font.meta, textAlign: 'center' },
});
