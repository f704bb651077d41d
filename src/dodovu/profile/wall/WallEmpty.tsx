import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import type { WallKind, WallLockReason } from './records';
import type { Wall } from './useWall';

type Block = { icon: IconName; title: string; message?: string };

const title = 'This profile is not available';
const locks: Record<WallLockReason, Block> = {
  private: {
    icon: 'lock-closed-outline',
    title: 'This profile is private',
    message: 'Send them a follow request to see their posts, photos and reels.',
  },
  suspended: { icon: 'alert-circle-outline', title, message: 'This account has been suspended.' },
  deleted: { icon: 'person-remove-outline', title, message: 'This account no longer exists.' },
  blocked: { icon: 'ban-outline', title, message: "You can't view this account." },
};

const others: Record<WallKind, Block> = {
  posts: {
    icon: 'newspaper-outline',
    title: 'No posts yet',
    message: 'When they post something, it will show up here.',
  },
  media: { icon: 'images-outline', title: 'No photos or videos yet' },
  reels: { icon: 'film-outline', title: 'No reels yet' },
};

const own: Record<WallKind, Block> = {
  posts: { ...others.posts, title: 'Your wall is empty', message: 'Anything you post appears here, newest first.' },
  media: { ...others.media, message: 'Posts with a photo or a video collect here.' },
  reels: { ...others.reels, message: 'Reels you record show up here.' },
};

/** In place of posts: that there are none, or why the viewer doesn't see them. */
export function WallEmpty({ wall: { lock, isMine, follow }, tab }: { wall: Wall; tab: WallKind }) {
  const { navigate } = useNavigation();
  if (!lock)
    return (
      <EmptyState
        {...(isMine ? own : others)[tab]}
        action={isMine && tab === 'posts' ? 'Create your first post' : undefined}
        onAction={() => navigate('CreatePost')}
        style={styles.empty}
      />
    );
  const asked = follow.state === 'requested';
  return (
    <View style={styles.lock}>
      <EmptyState {...locks[lock]} style={styles.reason} />
      {lock === 'private' && follow.state !== 'following' ? (
        <Button
          title={asked ? 'Request sent' : 'Send follow request'}
          variant={asked ? 'grey' : 'primary'}
          disabled={follow.busy}
          onPress={follow.toggle}
          style={styles.ask}
        />
      ) : null}
      {lock === 'private' && asked ? (
        <Text style={styles.note}>{"They'll be able to approve it from their notifications."}</Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { flexGrow: 0, paddingVertical: 32 },
  lock: { alignItems: 'center', gap: D.space.md, paddingVertical: D.space.xxl },
  reason: { flexGrow: 0, paddingVertical: 0 },
  ask: { paddingHorizontal: D.space.xxl },
  note: { ...D.font.meta, textAlign: 'center', paddingHorizontal: 32 },
});
