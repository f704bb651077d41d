import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useInteraction } from '#/core/session/interactions';
import { useKnownUser } from '#/core/session/storedUser';
import { alert } from '#/core/tell';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { backgroundOf, isLight } from '../card/caption';
import { useCommentCount } from '../commentCount';
import { fetchPost } from '../postApi';
import type { PostSectionProps } from '../PostSection';
import { countOf, type DodovuPost } from '../records';
import { useIsRemoved } from '../removedPosts';
import { ageOf, previewOf } from './original';

interface ShareContentinPostProps {
  sharedata: DodovuPost['sharepost'];
  navigation?: PostSectionProps['navigation'];
}

/** The post that another post passes on. */
export function ShareContentinPost({ sharedata, ...card }: ShareContentinPostProps) {
  const original = sharedata?.[0]?.originalPost;
  const removed = useIsRemoved(original?._id ?? '');
  if (!sharedata?.length) return null;
  return original && !removed ? (
    <Original post={original} {...card} />
  ) : (
    <Text style={styles.gone}>This shared post is no longer available.</Text>
  );
}

function Original({ post, navigation }: Omit<ShareContentinPostProps, 'sharedata'> & { post: DodovuPost }) {
  const now = useNow();
  const viewerId = useKnownUser(({ user }) => user?._id);
  const likes = useInteraction(viewerId, 'reactions', post._id)?.total ?? countOf(post.likes);
  const shares = useInteraction(viewerId, 'shares', post._id) ?? countOf(post.shares);
  const comments = useCommentCount(viewerId, post);
  const { isReel, isVideo, picture } = previewOf(post);
  const author = typeof post.username === 'object' ? post.username : undefined;
  const text = post.videoTitle || post.caption || '';
  const background = backgroundOf(post.xbackgroundcolor)?.slice(0, 1);

  const { run: openReel } = useAction(
    async () => {
      const reel = await fetchPost(post._id);
      // Its sound would begin under another screen.
      if (navigation?.isFocused()) navigation.navigate('SingleReel', { reel: [reel] });
    },
    () => alert('Reel unavailable', 'This reel is no longer available to you.'),
  );
  const openOriginal = () => (isReel ? void openReel() : navigation?.navigate('PostDetail', { postId: post._id }));

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(isReel ? 'Open shared reel' : 'Open shared post')}
      onPress={openOriginal}
      style={({ pressed }) => [styles.card, pressed && { backgroundColor: D.page }]}
    >
      <View style={styles.author}>
        <Avatar image={author?.image} size={36} />
        <View style={styles.names}>
          {author?.name ? (
            <UserText numberOfLines={1} style={D.font.name}>
              {author.name}
            </UserText>
          ) : (
            <Text style={D.font.name}>Unknown</Text>
          )}
          <Text style={D.font.meta}>{ageOf(post.xtime, now)}</Text>
        </View>
      </View>
      {background ? (
        <View style={[styles.background, { backgroundColor: fixedColor(background[0]) }]}>
          <UserText
            numberOfLines={4}
            style={[styles.large, { color: fixedColor(isLight(background) ? D.text : '#FFFFFF') }]}
          >
            {text}
          </UserText>
        </View>
      ) : text ? (
        <View style={styles.text}>
          <UserText numberOfLines={4} style={D.font.body}>
            {text}
          </UserText>
        </View>
      ) : null}
      {picture || isVideo ? (
        <View style={styles.preview}>
          {picture ? (
            <Image source={{ uri: picture }} style={StyleSheet.absoluteFill} contentFit="cover" transition={120} />
          ) : null}
          {isVideo ? <Ionicons name="play-circle" size={58} color="#FFFFFF" /> : null}
          {isReel ? <Text style={styles.watch}>Watch reel</Text> : null}
        </View>
      ) : null}
      <View style={styles.counts}>
        <Count icon="heart-outline" of={likes} />
        <Count icon="chatbubble-outline" of={comments} />
        <Count icon="paper-plane-outline" of={shares} />
      </View>
    </Pressable>
  );
}

const Count = ({ icon, of }: { icon: IconName; of: number }) => (
  <View style={styles.count}>
    <Ionicons name={icon} size={16} color={D.textSecondary} />
    <Text style={D.font.meta}>{of}</Text>
  </View>
);

const styles = StyleSheet.create({
  gone: {
    ...D.font.body,
    color: D.textSecondary,
    padding: D.space.lg,
    borderRadius: D.radius.md,
    backgroundColor: D.page,
  },
  card: { overflow: 'hidden', borderRadius: D.radius.md, borderWidth: 1, borderColor: D.divider },
  author: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, padding: D.space.md },
  names: { flex: 1 },
  // Around the text: a browser would show the beginning of a fifth line in a padding of its own.
  text: { paddingHorizontal: D.space.md, paddingBottom: D.space.md },
  background: { minHeight: 140, alignItems: 'center', justifyContent: 'center', padding: D.space.xl },
  large: { fontSize: 18, fontWeight: '600', textAlign: 'center' },
  preview: { height: 220, alignItems: 'center', justifyContent: 'center', backgroundColor: fixedColor('#1C1E21') },
  watch: { ...D.font.action, color: '#FFFFFF' },
  counts: { flexDirection: 'row', gap: D.space.xl, padding: D.space.md },
  count: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
