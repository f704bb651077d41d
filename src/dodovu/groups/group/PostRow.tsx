import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import PostSection, { type PostSectionProps } from '#/dodovu/feed/PostSection';
import { type PostsOnScreen, useIsPostOnScreen } from '#/dodovu/feed/postsOnScreen';
import { useIsRemoved } from '#/dodovu/feed/removedPosts';
import type { MenuEntry } from '#/ui/Menu';
import { ROLE_LABEL } from '../groups';
import type { GroupPost, GroupVisibility } from '../records';

interface PostRowProps extends Pick<PostSectionProps, 'navigation' | 'userid'> {
  post: GroupPost;
  visibility: GroupVisibility;
  actionsFor: (post: GroupPost) => MenuEntry[];
  onScreen: PostsOnScreen;
  /** The screen itself is seen. */
  active: boolean;
}

/** The post card, under a strip that says whether it is featured or by staff. */
export function PostRow({ post, visibility, actionsFor, onScreen, active, ...card }: PostRowProps) {
  const visible = useIsPostOnScreen(onScreen, post._id);
  const hidden = useIsRemoved(post._id);
  const role = post.authorRole && ROLE_LABEL[post.authorRole];
  if (hidden) return null;
  return (
    <View>
      {post.groupPinned || role ? (
        <View style={styles.strip}>
          {post.groupPinned ? (
            <View style={styles.mark}>
              <Ionicons name="pin" size={14} color={D.primary} />
              <Text style={[styles.label, { color: D.primary }]}>Featured</Text>
            </View>
          ) : null}
          {role ? (
            <View style={[styles.mark, styles.chip]}>
              <Ionicons name="shield-checkmark" size={12} color={D.textSecondary} />
              <Text style={styles.label}>{role}</Text>
            </View>
          ) : null}
        </View>
      ) : null}
      <PostSection
        {...card}
        post={post}
        visible={active && visible}
        group={{ visibility, actions: actionsFor(post) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: D.space.sm,
    paddingHorizontal: D.card.padding,
    paddingTop: 10,
    backgroundColor: D.surface,
  },
  mark: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs, height: 22 },
  chip: { paddingHorizontal: D.space.sm, borderRadius: D.radius.pill, backgroundColor: D.fill },
  label: { fontSize: 12, fontWeight: '600', color: D.textSecondary },
});
