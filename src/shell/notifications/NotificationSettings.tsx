import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { openAppSettings } from '#/core/links';
import { isDropped } from '#/core/net/http';
import { useUser } from '#/core/session/UserProvider';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { NavRow } from '#/ui/NavRow';
import { ScreenHeader } from '#/ui/ScreenHeader';
import { Spinner } from '#/ui/Spinner';
import { loadPreferences } from './notificationsApi';
import { changePreference } from './preferences';

type Row = [key: string, label: string, icon: ComponentProps<typeof Ionicons>['name']];

const ways: Row[] = [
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

/** Everything is on until it is switched off, but for one. */
const offAtFirst = 'storyViews';

export default function NotificationSettings() {
  const { user } = useUser();
  const queryKey = [user?._id ?? '', 'notification-preferences'];
  const { data: preferences, isFetching, refetch } = useQuery({ queryKey, queryFn: loadPreferences });

  const change = (key: string, on: boolean) => {
    changePreference(queryKey, key, on).catch((error) => {
      if (!isDropped(error)) alert('Settings not saved', 'Check your connection and try again.');
    });
  };
  const card = (rows: Row[]) => (
    <View style={styles.card}>
      {rows.map(([key, label, icon]) => (
        <SwitchRow
          key={key}
          title={label}
          icon={icon}
          value={preferences?.[key] ?? key !== offAtFirst}
          onChange={(on) => change(key, on)}
        />
      ))}
    </View>
  );
  return (
    <View style={styles.page}>
      <ScreenHeader title="Notification settings" />
      {preferences ? (
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.intro}>Choose which updates you receive.</Text>
          {card(ways)}
          {card(kinds)}
          <View style={styles.card}>
            <NavRow title="Open phone notification settings" onPress={openAppSettings} />
          </View>
        </ScrollView>
      ) : isFetching ? (
        <Spinner style={styles.loading} />
      ) : (
        <Pressable accessibilityRole="button" onPress={() => void refetch()} style={styles.loading}>
          <EmptyState icon="cloud-offline-outline" title="Could not load settings. Tap to retry." />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: D.page },
  loading: { flex: 1 },
  content: { padding: 12, gap: 12 },
  intro: { ...D.font.meta, paddingHorizontal: 4 },
  card: { borderRadius: D.radius.lg, overflow: 'hidden', backgroundColor: D.surface },
});
