import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useLanguage } from '#/i18n/TranslationProvider';
import { Avatar } from '#/ui/Avatar';
import type { IconName } from '#/ui/IconButton';
import { MenuButton, type MenuEntry } from '#/ui/Menu';
import { UserText } from '#/ui/UserText';
import { VerifiedMark } from '#/ui/VerifiedMark';
import type { PostSectionProps } from '../PostSection';
import type { DodovuPost, NamedPerson } from '../records';
import { deleteThisPost, hideThisPost } from './postActions';
import { TimeAgo } from './TimeAgo';
import { useAuthorFollow } from './useAuthorFollow';

// Invisible. Without them a name in other letters than the app's would turn the whole line round.
const LEFT_TO_RIGHT = '\u200E';
const RIGHT_TO_LEFT = '\u200F';

interface PostHeaderProps extends Pick<PostSectionProps, 'post' | 'navigation' | 'userid' | 'group' | 'onPostDeleted'> {
  onSave: () => void;
  onReport: () => void;
}

/** Who posted, when and for whom, and what the viewer can do about it. */
export function PostHeader({ post, navigation, userid = '', group, onPostDeleted, onSave, onReport }: PostHeaderProps) {
  const { userid: authorId = '', name = '', image, verifiedBadge } = post.userInfo ?? {};
  const { state, busy, follow, unfollow } = useAuthorFollow(post);
  const { isRTL } = useLanguage();
  const own = authorId === userid;
  const open = (person: NamedPerson) => openPerson(navigation, person, userid);
  const openAuthor = () => open({ _id: authorId, name, image });

  const promote = () =>
    navigation.navigate('AdsCreateCampaign', {
      content: { _id: post._id, type: 'POST', caption: post.videoTitle ?? '', media: post.media ?? [] },
    });
  const entries: MenuEntry[] = [{ label: 'Save post', icon: 'bookmark-outline', onPress: onSave }];
  if (!own)
    entries.push(
      { label: 'Report', icon: 'flag-outline', danger: true, onPress: onReport },
      { label: 'Hide post', icon: 'eye-off-outline', onPress: () => void hideThisPost(post._id, userid) },
    );
  entries.push(...(group?.actions ?? []));
  if (own && !group) {
    // A group's post is also met outside its group, opened from a notification.
    if (!post.groupId) entries.push({ label: 'Promote post', icon: 'trending-up', onPress: promote });
    entries.push({
      label: 'Delete post',
      icon: 'trash-outline',
      danger: true,
      onPress: () => void deleteThisPost(post._id, userid, onPostDeleted),
    });
  }
  if (!own && state === 'following')
    entries.push({ label: 'Unfollow', icon: 'person-remove-outline', onPress: unfollow });

  return (
    <View style={styles.row}>
      <Pressable accessibilityRole="button" accessibilityLabel={name} onPress={openAuthor}>
        <Avatar image={image} />
      </Pressable>
      <Pressable accessibilityRole="button" onPress={openAuthor} style={styles.names}>
        {/* The place comes last, and would be the first to be cut off. */}
        <Text numberOfLines={placeOf(post) ? 6 : 2} style={styles.line}>
          {isRTL ? RIGHT_TO_LEFT : LEFT_TO_RIGHT}
          <UserText style={styles.name}>{name}</UserText>
          {verifiedBadge ? (
            <Text>
              {' '}
              <VerifiedMark />
            </Text>
          ) : null}
          <Circumstances post={post} onPerson={open} />
        </Text>
        <Text style={styles.meta}>
          <TimeAgo time={post.xtime} style={styles.meta} />
          {' · '}
          <Ionicons name={audienceIcon(post, group)} size={12} color={D.textSecondary} />
        </Text>
      </Pressable>
      {own ? null : state === 'following' ? (
        <Text style={[styles.follow, styles.following]}>Following</Text>
      ) : (
        <Pressable
          accessibilityRole="button"
          disabled={busy}
          hitSlop={8}
          onPress={follow}
          style={({ pressed }) => (pressed || busy) && { opacity: 0.6 }}
        >
          <Text style={styles.follow}>{state === 'requested' ? 'Requested' : 'Follow'}</Text>
        </Pressable>
      )}
      <MenuButton
        label="Post options"
        entries={entries}
        size={20}
        disc={36}
        color={D.textSecondary}
        style={styles.options}
      />
    </View>
  );
}

const placeOf = (post: DodovuPost) => post.place?.name || post.location?.trim();

/** Follows the author's name: how they feel, with whom and where they are. */
function Circumstances({ post, onPerson }: { post: DodovuPost; onPerson: (person: NamedPerson) => void }) {
  const feeling = post.feeling?.label ? post.feeling : undefined;
  const tagged = post.taggedUsers ?? [];
  const place = placeOf(post);
  const [first, second] = tagged;
  const person = (one: NamedPerson) => (
    <UserText accessibilityRole="link" onPress={() => onPerson(one)} style={styles.name}>
      {one.name}
    </UserText>
  );
  return (
    <>
      {feeling ? (
        <Text>
          {' is feeling '}
          {feeling.emoji} <Text>{feeling.label}</Text>
        </Text>
      ) : null}
      {first ? (
        <Text>
          {' with '}
          {person(first)}
        </Text>
      ) : null}
      {tagged.length === 2 ? (
        <Text>
          {' and '}
          {person(second)}
        </Text>
      ) : null}
      {tagged.length > 2 ? <Text>{` and ${tagged.length - 1} others`}</Text> : null}
      {place ? (
        <Text>
          {feeling || first ? ' at ' : ' is at '}
          <UserText style={styles.name}>{place}</UserText>
        </Text>
      ) : null}
    </>
  );
}

function audienceIcon({ audience }: DodovuPost, group: PostSectionProps['group']): IconName {
  if (group) return group.visibility === 'public' ? 'earth' : group.visibility === 'secret' ? 'eye-off' : 'lock-closed';
  if (audience === 'onlyMe') return 'lock-closed';
  return audience === 'followers' || audience === 'closeFriends' ? 'people' : 'earth';
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: D.space.sm,
    paddingTop: D.space.md,
    paddingStart: D.card.padding,
    paddingEnd: D.space.xs,
  },
  names: { flex: 1, minHeight: D.avatar.md, justifyContent: 'center' },
  line: { fontSize: 15, lineHeight: 20, color: D.text },
  name: { ...D.font.name },
  meta: { ...D.font.meta, lineHeight: 18 },
  follow: {
    overflow: 'hidden',
    marginTop: D.space.xs,
    paddingHorizontal: 10,
    fontSize: 13,
    lineHeight: 28,
    fontWeight: '600',
    textAlign: 'center',
    borderRadius: D.radius.pill,
    borderWidth: 1,
    borderColor: D.primary,
    backgroundColor: D.primary,
    color: D.onPrimary,
  },
  options: { marginTop: 1 },
  following: { borderColor: D.divider, backgroundColor: D.surface, color: D.textSecondary },
});
