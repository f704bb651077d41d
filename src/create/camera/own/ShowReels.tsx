import dayjs from 'dayjs';
import { Image } from 'expo-image';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { type PostsOnScreen, useIsPostOnScreen, usePostsOnScreen } from '#/dodovu/feed/postsOnScreen';
import { countOf } from '#/dodovu/feed/records';
import { useRemovedIds } from '#/dodovu/feed/removedPosts';
import { getLanguage } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import { UserText } from '#/ui/UserText';
import { fetchOwnReels, type OwnReel } from './ownReels';

export default function ShowReels({ navigation }: ScreenProps<'ShowReels'>) {
  const userId = useUser().user?._id;
  const list = usePagedList<OwnReel>({
    name: ['own reels'],
    gcTime: 0,
    load: async (page = 1, signal) => (userId ? fetchOwnReels(userId, Number(page), signal) : { rows: [] }),
    idOf: ({ post }) => post._id,
  });
  // A reel is deleted where it is watched.
  const removed = useRemovedIds();
  const gone = list.rows.find(({ post }) => removed.includes(post._id))?.post._id;
  const drop = useEffectEvent(list.remove);
  useEffect(() => {
    if (gone) drop(gone);
  }, [gone]);
  const onScreen = usePostsOnScreen(1);

  return (
    <PagedList
      list={list}
      keyExtractor={({ post }) => post._id}
      renderItem={({ item }) => (
        <ReelCard
          reel={item}
          onScreen={onScreen.store}
          onPress={() => navigation.navigate('SingleReel', { reel: [item.post] })}
        />
      )}
      empty={<EmptyState icon="film-outline" title="No reels yet" message="Your posted reels will appear here." />}
      showsVerticalScrollIndicator={false}
      viewabilityConfigCallbackPairs={onScreen.pairs}
      style={styles.page}
      contentContainerStyle={styles.column}
    />
  );
}

function longDate(text = '') {
  const date = dayjs(text || null);
  return date.isValid() ? date.format(getLanguage() === 'en' ? 'MMMM D, YYYY' : 'D MMMM YYYY') : '';
}

interface StillProps {
  reel: OwnReel;
  onScreen: PostsOnScreen;
}

/** A phone has few video decoders: a player stands in only where the server has no picture, and only while it is seen. */
function Still({ reel: { post, thumbnail }, onScreen }: StillProps) {
  const inFront = useInFront();
  const seen = useIsPostOnScreen(onScreen, post._id) && inFront;
  const video = mediaUrl(post.videoUrl);
  const picture = mediaUrl(thumbnail);
  if (!video)
    return (
      <View style={styles.missing}>
        <Text style={D.font.title}>?</Text>
      </View>
    );
  if (picture) return <Image source={{ uri: picture }} contentFit="contain" style={StyleSheet.absoluteFill} />;
  return seen ? <Video source={{ uri: video }} paused muted style={StyleSheet.absoluteFill} /> : null;
}

function ReelCard({ reel, onScreen, onPress }: StillProps & { onPress: () => void }) {
  const { post, duration, createdAt } = reel;
  const [views, likes] = [post.views, post.likes].map(countOf);
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.frame}>
        <Still reel={reel} onScreen={onScreen} />
        <Text style={styles.duration}>{duration || '00:15'}</Text>
      </View>
      <View style={styles.texts}>
        {post.videoTitle ? (
          <UserText numberOfLines={2} style={styles.caption}>
            {post.videoTitle}
          </UserText>
        ) : (
          <Text style={styles.caption}>Untitled video</Text>
        )}
        <Text style={D.font.meta}>
          <Text>{views === 1 ? '1 view' : `${views} views`}</Text> •{' '}
          <Text>{likes === 1 ? '1 like' : `${likes} likes`}</Text>
        </Text>
        {longDate(createdAt) ? (
          <Text notranslate style={D.font.tiny}>
            {longDate(createdAt)}
          </Text>
        ) : null}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: D.surface },
  column: { width: '100%', maxWidth: D.column.wide, alignSelf: 'center', paddingVertical: D.space.sm },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.md,
    paddingVertical: D.space.sm,
  },
  pressed: { backgroundColor: D.page },
  frame: {
    width: '40%',
    aspectRatio: 16 / 9,
    borderRadius: D.radius.md,
    overflow: 'hidden',
    backgroundColor: V.surface,
  },
  missing: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: D.fill },
  duration: {
    ...V.font.railCount,
    fontSize: 11,
    position: 'absolute',
    bottom: 4,
    end: 4,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: V.scrimStrong,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 3 },
  caption: { ...D.font.name, maxWidth: '100%' },
});
