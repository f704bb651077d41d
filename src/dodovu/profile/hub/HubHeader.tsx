import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { SessionUser } from '#/core/session/storedUser';
import { DodovuPalette as D } from '#/core/theme/palette';
import { asNoun } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { Counters } from '../Counters';
import { useProfile } from '../useProfile';

/** Who is signed in, their numbers, and the three places they go most. */
export function HubHeader({ user }: { user?: SessionUser }) {
  const { navigate } = useNavigation();
  const userId = user?._id ?? '';
  const profile = useProfile(userId).data ?? undefined;
  const sizes: [number, number] = useWindowDimensions().width >= 768 ? [16, 13] : [14, 12];
  const whose = { username: userId };
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Pressable
          accessibilityRole="button"
          onPress={() => navigate('MyWall')}
          style={({ pressed }) => [styles.row, styles.share, pressed && { opacity: 0.6 }]}
        >
          <Avatar image={profile?.image} size={D.avatar.lg} />
          <View style={styles.texts}>
            <View style={styles.nameRow}>
              <UserText numberOfLines={1} style={[styles.name, { fontSize: sizes[0] }]}>
                {profile?.name}
              </UserText>
              {profile?.verifiedBadge ? <VerifiedMark /> : null}
            </View>
            <Text notranslate={!!profile?.bio} numberOfLines={2} style={[styles.bio, { fontSize: sizes[1] }]}>
              {profile?.bio || 'View your wall'}
            </Text>
          </View>
        </Pressable>
        <IconButton
          icon="chevron-forward"
          label="Edit profile"
          size={18}
          disc={32}
          fill={D.fill}
          onPress={() => navigate('EditProfile')}
        />
      </View>
      <Counters
        sizes={sizes}
        counters={[
          { label: 'Reel', value: profile?.reelsCount ?? 0 },
          {
            label: 'Followers',
            value: profile?.followersCount,
            onPress: () => navigate('CurrentUserFollowers', whose),
          },
          {
            label: asNoun('Following'),
            value: profile?.followingCount,
            onPress: () => navigate('CurrentUserFollowering', whose),
          },
          { label: 'Coins', value: profile?.coins, onPress: () => navigate('GetCoins') },
        ]}
      />
      <View style={styles.buttons}>
        <Button compact title="My Wall" onPress={() => navigate('MyWall')} style={styles.button} />
        <Button
          compact
          title="Inbox"
          variant="grey"
          onPress={() => navigate('ChatScreen', { userid: userId, userinfo: user })}
          style={styles.button}
        />
        <Button
          compact
          title="Gallery"
          variant="grey"
          onPress={() => navigate('GalleryScreen', { userId })}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: D.space.sm, padding: D.space.md, borderRadius: D.radius.lg, backgroundColor: D.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  share: { flex: 1 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  nameRow: { maxWidth: '100%', minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  name: { ...D.font.title, flexShrink: 1 },
  bio: { ...D.font.meta, maxWidth: '100%' },
  buttons: { flexDirection: 'row', gap: D.space.sm },
  button: { flex: 1, paddingHorizontal: D.space.xs },
});
