import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openAppSettings } from '#/core/links';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { SwitchRow } from '#/ui/form/SwitchRow';
import type { IconName } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { isOn, type NotificationPreferences, usePreferences } from '../notificationPreferences';

type Row = [key: string, label: string, icon: IconName];

const channels: Row[] = [
  ['push', 'Push notifications', 'phone-portrait-outline'],
  ['inApp', 'In-app notifications', 'notifications-outline'],
];

const kinds: Row[] = [
  ['likes', 'Reactions to your posts', 'thumbs-up-outline'],
  ['comments', 'Comments', 'chatbubble-outline'],
  ['replies', 'Replies', 'arrow-undo-outline'],
  ['commentLikes', 'Reactions to your comments', 'heart-outline'],
  ['mentions', 'Mentions', 'at-outline'],
  ['tags', 'Tags', 'pricetag-outline'],
  ['follows', 'New followers', 'person-add-outline'],
  ['shares', 'Shares', 'arrow-redo-outline'],
  ['live', 'Live video and gifts', 'gift-outline'],
  ['groups', 'Groups', 'people-outline'],
  ['messages', 'Messages and calls', 'chatbubble-ellipses-outline'],
  ['storyViews', 'Story views', 'eye-outline'],
  ['pages', 'Pages you subscribe to', 'flag-outline'],
  ['subscriptions', 'Subscriptions', 'star-outline'],
  ['security', 'Security alerts', 'shield-checkmark-outline'],
];

export default function NotificationSettings() {
  const { preferences, setPreference } = usePreferences(() => alert('Settings not saved', CHECK_CONNECTION));
  const card = (rows: Row[], values: NotificationPreferences) => (
    <View style={styles.card}>
      {rows.map(([key, label, icon]) => (
        <SwitchRow
          key={key}
          title={label}
          icon={icon}
          value={isOn(values, key)}
          onChange={(on) => setPreference(key, on)}
        />
      ))}
    </View>
  );
  return (
    <ScrollScreen title="Notification settings" background={D.page} contentStyle={styles.content}>
      <Loaded
        from={preferences}
        failed={
          <Pressable accessibilityRole="button" onPress={() => void preferences.reload()} style={styles.failed}>
            <EmptyState icon="cloud-offline-outline" title="Could not load settings. Tap to retry." />
          </Pressable>
        }
      >
        {(values) => (
          <>
            <Text style={styles.intro}>Choose which updates you receive.</Text>
            {card(channels, values)}
            {card(kinds, values)}
            <View style={styles.card}>
              <NavRow title="Open phone notification settings" onPress={openAppSettings} />
            </View>
          </>
        )}
      </Loaded>
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  failed: { flex: 1 },
  content: { padding: D.space.md, gap: D.space.md },
  intro: { ...D.font.meta, paddingHorizontal: D.space.xs },
  card: { borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.surface },
});
