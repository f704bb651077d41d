import { useIsFocused } from '@react-navigation/native';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { Avatar } from '#/ui/Avatar';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { type ChatProfile, loadChatProfile } from '../conversation/conversationApi';

function presenceOf({ presenceVisible, online, lastSeen = '' }: ChatProfile) {
  if (!presenceVisible) return '';
  if (online) return 'Online';
  const time = Date.parse(lastSeen);
  return time ? `Last seen ${new Date(time).toLocaleString([], { dateStyle: 'short', timeStyle: 'short' })}` : '';
}

/** Whom a private chat is with. */
export default function ViewChatProfile({ route, navigation }: ScreenProps<'ViewChatProfile'>) {
  const { partnerid } = route.params;
  const profile = useServerData({
    name: ['chat-profile', partnerid],
    load: () => loadChatProfile(partnerid),
    enabled: useIsFocused(),
    gcTime: 0,
  });
  return (
    <ScrollScreen title="">
      {profile.error ? (
        <Pressable role="button" onPress={() => void profile.reload()} style={styles.failed}>
          <EmptyState icon="cloud-offline-outline" title="Could not load contact. Tap to retry." />
        </Pressable>
      ) : (
        <Loaded from={profile}>
          {(person) => (
            <>
              <View style={styles.person}>
                <Avatar image={person.image} size={80} />
                <UserText role="heading" style={styles.name}>
                  {person.name}
                </UserText>
                {person.bio ? <UserText style={styles.bio}>{person.bio}</UserText> : null}
                {presenceOf(person) ? (
                  <Text style={[D.font.meta, person.online && styles.online]}>{presenceOf(person)}</Text>
                ) : null}
              </View>
              <NavRow
                icon="timer-outline"
                title="Disappearing messages"
                onPress={() => navigation.navigate('ChatSettings', { partner: partnerid })}
              />
            </>
          )}
        </Loaded>
      )}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  failed: { flexGrow: 1 },
  person: {
    alignItems: 'center',
    gap: D.space.sm,
    padding: D.space.xxl,
    marginBottom: D.space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  name: { ...D.font.title, fontSize: 22, textAlign: 'center', maxWidth: '100%' },
  bio: { ...D.font.body, textAlign: 'center', maxWidth: '100%' },
  online: { color: D.online, fontWeight: '600' },
});
