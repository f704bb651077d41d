import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { useMessengerSettings } from './useMessengerSettings';

const rows = [
  ['Account', 'key-outline', 'Account', 'Email, two-step verification, delete account'],
  ['Privacy', 'lock-closed-outline', 'Privacy', 'Last seen, read receipts, who can call or add you'],
  ['Chats', 'chatbubble-outline', 'Chats', 'Enter to send, text size, media'],
  ['MessengerNotifications', 'notifications-outline', 'Notifications', 'Messages, groups, calls, previews'],
  ['StorageData', 'server-outline', 'Storage and data', 'Upload quality, automatic media loading'],
] as const;

export default function Setting({ navigation }: ScreenProps<'Setting'>) {
  const { user } = useUser();
  // Loaded here, they are there when a form opens.
  useMessengerSettings();
  return (
    <ScrollScreen title="Messenger settings">
      <View style={styles.user}>
        <Avatar image={user?.image} size={D.avatar.xl} />
        <UserText numberOfLines={1} style={styles.name}>
          {user?.name}
        </UserText>
        {user?.email ? (
          <UserText numberOfLines={1} style={styles.email}>
            {user.email}
          </UserText>
        ) : null}
      </View>
      {rows.map(([route, icon, title, subtitle]) => (
        <NavRow key={route} icon={icon} title={title} subtitle={subtitle} onPress={() => navigation.navigate(route)} />
      ))}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  user: { alignItems: 'center', gap: 2, padding: D.space.xxl },
  name: { ...D.font.title, fontSize: 20, maxWidth: '100%', marginTop: D.space.md },
  email: { ...D.font.meta, fontSize: 14, maxWidth: '100%' },
});
