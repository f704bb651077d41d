import Ionicons from '@expo/vector-icons/Ionicons';
import * as Clipboard from 'expo-clipboard';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { share, shareToChat } from '#/core/links';
import { queryClient } from '#/core/query';
import { interactionGeneration, publishInteraction } from '#/core/session/interactions';
import { alert, alertFailure } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { useWhileOpen } from '#/core/useWhileOpen';
import { t } from '#/i18n/t';
import { HorizontalList } from '#/platform/HorizontalList';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import type { DodovuPost } from './records';
import { linkTo, recentPartners, type ShareResult, shareToWall } from './share/shareApi';
import { GrowingInput } from '#/ui/form/GrowingInput';

interface ShareModalProps {
  visible: boolean;
  onClose: () => void;
  data: DodovuPost;
  /** The viewer's id. */
  userid?: string;
  reelId?: string;
  onShared?: (result: ShareResult) => void;
}

/** The ways to pass on a post or reel. */
export const ShareModal = ({ visible, ...sheet }: ShareModalProps) => (visible ? <Ways {...sheet} /> : null);

function Ways({ onClose, data: post, userid, onShared }: Omit<ShareModalProps, 'visible'>) {
  const close = useWhileOpen(onClose);
  const [text, setText] = useState('');
  const link = linkTo(post._id);

  const { run, busy } = useAction(
    async (viewerId: string) => {
      const generation = interactionGeneration();
      const result = await shareToWall(post._id, text.trim());
      if (!result) return alert('Could not share', 'The wall post was not created. Please try again.');
      if (result.shares !== undefined) publishInteraction(viewerId, 'shares', post._id, result.shares, generation);
      // The sheet may lie on that wall.
      void queryClient.invalidateQueries({ queryKey: [viewerId, 'wall', viewerId] });
      onShared?.(result);
      close();
      alert('Shared to your wall', 'Your shared post is now on your wall.');
    },
    (error) => alertFailure(error, 'Please try again.', 'Could not share'),
  );
  const handleShare = () => userid && post._id && run(userid);

  const openWhatsApp = async () => {
    if (!(await shareToChat(link))) alert('WhatsApp not installed', 'Please install WhatsApp to share this post.');
  };
  const copyLink = () =>
    Clipboard.setStringAsync(link).then(
      () => alert('Link Copied', 'The link has been copied to your clipboard.'),
      () => undefined,
    );
  const shareAppLink = () => share(link).catch(() => undefined);

  return (
    <Sheet visible onClose={onClose} label="Share">
      <View style={styles.author}>
        <Avatar image={post.userInfo?.image} />
        <UserText numberOfLines={1} style={styles.name}>
          {post.userInfo?.name}
        </UserText>
      </View>
      <View style={styles.wall}>
        <GrowingInput
          value={text}
          onChangeText={setText}
          placeholder="Say something about this post..."
          style={styles.input}
        />
        <Button
          title="Share to wall"
          label="Share to your wall"
          loading={busy}
          onPress={handleShare}
          style={styles.share}
        />
      </View>
      {userid ? <Partners viewerId={userid} /> : null}
      <View style={styles.ways}>
        <Way icon="logo-whatsapp" color="#1FAF54" title="WhatsApp" onPress={() => void openWhatsApp()} />
        <Way icon="link" title="Copy Link" onPress={() => void copyLink()} />
        <Way icon="ellipsis-horizontal" title="More" onPress={() => void shareAppLink()} />
      </View>
    </Sheet>
  );
}

function Partners({ viewerId }: { viewerId: string }) {
  const { data: partners, status } = useServerData({ name: ['recentPartners'], load: () => recentPartners(viewerId) });
  if (status === 'loading') return <ActivityIndicator color={D.primary} style={styles.partners} />;
  if (!partners?.length) return null;
  return (
    <HorizontalList
      data={partners}
      keyExtractor={(partner) => partner._id}
      renderItem={({ item: partner }) => (
        <View style={styles.partner}>
          <Avatar image={partner.image} size={52} />
          <UserText numberOfLines={2} style={styles.partnerName}>
            {partner.name}
          </UserText>
        </View>
      )}
      keyboardShouldPersistTaps="handled"
      style={styles.partners}
      contentContainerStyle={styles.row}
    />
  );
}

interface WayProps {
  icon: IconName;
  color?: string;
  title: string;
  onPress: () => void;
}

const Way = ({ icon, color = D.text, title, onPress }: WayProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(title)}
    onPress={onPress}
    style={({ pressed }) => [styles.way, pressed && { opacity: 0.6 }]}
  >
    <View style={styles.disc}>
      <Ionicons name={icon} size={24} color={color} />
    </View>
    <Text numberOfLines={1} style={styles.wayTitle}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  name: { ...D.font.name, flex: 1 },
  wall: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.xs,
  },
  input: { minHeight: 44, maxHeight: 104, paddingTop: D.space.md, paddingBottom: D.space.md, borderRadius: 22 },
  share: { paddingHorizontal: D.space.lg },
  partners: { height: 106, marginTop: D.space.sm },
  row: { gap: D.space.sm, paddingHorizontal: D.space.md, paddingVertical: D.space.sm },
  partner: { width: 68, alignItems: 'center', gap: D.space.xs },
  partnerName: { ...D.font.tiny, color: D.textSecondary, textAlign: 'center' },
  ways: {
    flexDirection: 'row',
    marginTop: D.space.sm,
    paddingTop: D.space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
  way: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: D.space.xs },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.raised,
  },
  wayTitle: { ...D.font.meta },
});
