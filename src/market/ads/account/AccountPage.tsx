import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';

interface AccountPageProps {
  /** Missing while that isn't known. */
  signedIn?: boolean;
  profile?: { name: string; image?: string };
  onSignIn: () => void;
  onMyAds?: () => void;
  onHistory?: () => void;
  onLogout: () => void;
}

export const AccountPage = ({ signedIn, profile, onSignIn, onMyAds, onHistory, onLogout }: AccountPageProps) => (
  <ScrollScreen title="Profile">
    <View style={styles.head}>
      <Avatar image={profile?.image} size={80} />
      <View style={styles.texts}>
        {signedIn ? (
          <>
            <UserText numberOfLines={2} style={styles.name}>
              {profile?.name}
            </UserText>
            <View style={styles.verified}>
              <Ionicons name="checkmark-circle" size={17} color={D.online} />
              <Text style={styles.verifiedText}>Profile Verified</Text>
            </View>
          </>
        ) : null}
        {signedIn === false ? (
          <>
            <Text style={styles.name}>Hi, Guest</Text>
            <Pressable accessibilityRole="link" onPress={onSignIn}>
              <Text style={styles.link}>Sign in for a better experience</Text>
            </Pressable>
          </>
        ) : null}
      </View>
      {profile ? (
        <IconButton
          icon="chevron-forward"
          label="Edit Profile"
          size={22}
          color={D.textSecondary}
          onPress={() => alert('Edit Profile')}
        />
      ) : null}
    </View>
    <NavRow icon="pricetags-outline" title="My Ads" onPress={onMyAds} />
    <NavRow icon="time-outline" title="My History" onPress={onHistory} />
    <NavRow icon="language-outline" title="Languages" />
    <NavRow icon="newspaper-outline" title="Blogs" />
    <NavRow icon="log-out-outline" title="Logout" destructive end={null} onPress={onLogout} />
  </ScrollScreen>
);

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.lg,
    marginBottom: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.xl,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  texts: { flex: 1, gap: D.space.xs },
  name: { ...D.font.title, fontSize: 20 },
  verified: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  verifiedText: { ...D.font.action, flexShrink: 1, color: D.online },
  link: { ...D.font.action, color: D.primary, paddingVertical: D.space.xs },
});
