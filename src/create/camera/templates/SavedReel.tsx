import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { type PostsOnScreen, useIsPostOnScreen, usePostsOnScreen } from '#/dodovu/feed/postsOnScreen';
import { t } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { PagedList } from '#/ui/PagedList';
import { ClipCount } from './ClipCount';
import { fetchTemplates, type SavedTemplate } from './templatesApi';

export default function SavedReel({ route }: ScreenProps<'SavedReel'>) {
  const { userId } = route.params;
  const inFront = useInFront();
  const onScreen = usePostsOnScreen(1);
  const list = usePagedList<SavedTemplate>({
    name: ['saved templates', userId],
    gcTime: 0,
    load: (page = 1, signal) => fetchTemplates(userId, Number(page), signal),
    idOf: (template) => String(template.id),
  });
  return (
    <PagedList
      list={list}
      numColumns={2}
      keyExtractor={(template) => String(template.id)}
      renderItem={({ item }) => <VideoCard item={item} inFront={inFront} onScreen={onScreen.store} />}
      empty={<View />}
      viewabilityConfigCallbackPairs={onScreen.pairs}
      style={styles.page}
      contentContainerStyle={styles.column}
      columnWrapperStyle={styles.pair}
    />
  );
}

interface VideoCardProps {
  item: SavedTemplate;
  inFront: boolean;
  onScreen: PostsOnScreen;
}

function VideoCard({ item, inFront, onScreen }: VideoCardProps) {
  // A phone has few video decoders.
  const seen = useIsPostOnScreen(onScreen, String(item.id));
  const [playing, setPlaying] = useState(false);
  const [loaded, setLoaded] = useState(false);
  const [opacity] = useState(() => new Animated.Value(1));
  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: true });

  function toggle() {
    setPlaying(!playing);
    Animated.sequence([fade(1, 100), fade(0, 800)]).start();
  }

  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t(playing ? 'Pause' : 'Play')}
        onPress={toggle}
        style={styles.video}
      >
        {seen ? (
          <Video
            source={{ uri: mediaUrl(item.templateVideoUrl) ?? '' }}
            resizeMode="cover"
            muted
            repeat
            paused={!playing || !inFront}
            onLoad={() => setLoaded(true)}
            onError={() => setLoaded(true)}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {loaded ? (
          <Animated.View style={[styles.badge, { opacity }]}>
            <Ionicons name={playing ? 'pause' : 'play'} size={20} color={V.text} />
          </Animated.View>
        ) : (
          <ActivityIndicator size="large" color={V.text} style={styles.loading} />
        )}
        <ClipCount clip={item.clip} />
      </Pressable>
      <Text style={styles.caption}>Saved Template</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: D.page },
  column: { width: '100%', maxWidth: D.column.wide, alignSelf: 'center', padding: D.space.md },
  pair: { justifyContent: 'space-between', paddingBottom: 14 },
  card: {
    width: '48%',
    borderRadius: D.radius.lg,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.divider,
    overflow: 'hidden',
    backgroundColor: D.surface,
  },
  video: { aspectRatio: 9 / 16, alignItems: 'center', justifyContent: 'center', backgroundColor: V.surface },
  loading: { ...StyleSheet.absoluteFill, backgroundColor: V.scrim },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
  caption: { ...D.font.action, padding: 10, textAlign: 'center', color: D.text },
});
