import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { DodovuPalette as D } from '#/core/theme/palette';
import { asNoun, t } from '#/i18n/t';
import { chatParamsForPerson } from '#/messenger/chatParams';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Tabs } from '#/ui/Tabs';
import { UserText } from '#/ui/UserText';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { Counters } from '../Counters';
import { FollowButton } from '../FollowButton';
import { ProfessionalContact } from './ProfessionalContact';
import type { Wall } from './useWall';

const tabs = [
  { key: 'posts', label: 'Posts' },
  { key: 'media', label: 'Media' },
  { key: 'reels', label: 'Reels' },
  { key: 'about', label: 'About' },
] as const;

const followIcons = { none: undefined, requested: 'time-outline', following: 'checkmark' } as const;

/** Whose wall it is, and what the viewer can do with them. */
export function WallHeader({ wall, name }: { wall: Wall; name: string }) {
  const { navigate } = useNavigation();
  const { ownerId, viewerId, isMine, profile, author, counts, lock, follow, list } = wall;
  const image = profile?.image ?? author?.image;
  const edit = () => navigate('EditProfile');
  // Until the first answer a friend would look like a stranger.
  const unsure = follow.state === 'none' && !counts && !lock;
  const whose = { userId: ownerId, name };
  const message = () =>
    navigate(
      'ChatDetails',
      chatParamsForPerson(viewerId, { _id: ownerId, name: author?.name || name, image: author?.image || image }),
    );

  return (
    <View style={styles.header}>
      <View style={styles.cover}>
        {/* Accounts have no cover picture: the band takes the colours of the profile picture. */}
        {image ? <Image source={{ uri: mediaUrl(image) }} blurRadius={40} style={styles.colours} /> : null}
      </View>
      <View style={styles.identity}>
        <Pressable
          accessibilityRole={isMine ? 'button' : undefined}
          accessibilityLabel={t('Profile photo')}
          disabled={!isMine}
          onPress={edit}
          style={styles.ring}
        >
          <Avatar image={image} size={104} />
        </Pressable>
        <View style={styles.nameRow}>
          <UserText numberOfLines={1} style={styles.name}>
            {name}
          </UserText>
          {profile?.verifiedBadge ? <VerifiedMark size={20} /> : null}
        </View>
        <ProfessionalContact profile={profile} isMine={isMine} />
        {profile?.bio ? (
          <UserText style={styles.bio}>{profile.bio}</UserText>
        ) : isMine && profile ? (
          <Pressable accessibilityRole="button" onPress={edit}>
            <Text style={styles.addBio}>Add a bio</Text>
          </Pressable>
        ) : null}
      </View>
      <View style={styles.block}>
        <Counters
          counters={[
            { label: 'Posts', value: counts?.posts },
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
            { label: 'Reels', value: counts?.reels || profile?.reelsCount },
          ]}
        />
        {isMine ? (
          <View style={styles.buttons}>
            <Button
              compact
              title="Create post"
              icon="add"
              onPress={() => navigate('CreatePost')}
              style={styles.button}
            />
            <Button compact title="Edit profile" variant="grey" onPress={edit} style={styles.button} />
            <IconButton
              icon="settings-outline"
              label="Settings"
              size={20}
              disc={36}
              fill={D.fill}
              onPress={() => navigate('SettingDodovu')}
            />
          </View>
        ) : (
          <View style={styles.buttons}>
            {unsure && list.status !== 'loading' ? null : (
              <FollowButton
                state={follow.state}
                icon={followIcons[follow.state]}
                disabled={follow.busy}
                loading={unsure}
                onPress={follow.toggle}
                style={styles.button}
              />
            )}
            {viewerId && (!lock || follow.state === 'following') ? (
              <Button
                compact
                title="Message"
                icon="chatbubble-outline"
                variant="soft"
                onPress={message}
                style={styles.button}
              />
            ) : null}
          </View>
        )}
      </View>
      <Tabs variant="line" tabs={tabs} value={wall.tab} onChange={wall.setTab} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: D.surface },
  cover: { height: 112, overflow: 'hidden', backgroundColor: '#7FA8E0' },
  // Larger than the band: a blur fades out at its edges.
  colours: { position: 'absolute', top: -100, bottom: -100, start: -100, end: -100 },
  identity: { alignItems: 'center', gap: 6, paddingHorizontal: D.space.lg },
  ring: { marginTop: -60, padding: 4, borderRadius: 56, backgroundColor: D.surface },
  nameRow: { maxWidth: '100%', minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...D.font.title, fontSize: 22, flexShrink: 1 },
  bio: { ...D.font.body, maxWidth: '100%', textAlign: 'center' },
  addBio: { ...D.font.action, color: D.primary, paddingVertical: D.space.xs },
  block: { gap: D.space.sm, paddingHorizontal: D.space.md, paddingVertical: D.space.sm },
  buttons: { flexDirection: 'row', gap: D.space.sm },
  // Each by the length of its words: halves would cut one off on a narrow phone.
  button: { flexGrow: 1, flexShrink: 1, paddingHorizontal: D.space.sm },
});
