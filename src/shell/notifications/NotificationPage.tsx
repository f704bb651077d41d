import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { serverMessage } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { EmptyState } from '#/ui/EmptyState';
import { IconButton } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { NotificationRow } from './NotificationRow';
import { timeAgo } from './timeAgo';
import { useNotifications } from './useNotifications';

const filters = [
  { key: 'all', label: 'All' },
  { key: 'unread', label: 'Unread' },
] as const;

export default function NotificationPage({ navigation }: ScreenProps<'NotificationPage'>) {
  const [filter, setFilter] = useState<'all' | 'unread'>('all');
  const unreadOnly = filter === 'unread';
  const { me, list, markAllRead, open } = useNotifications(unreadOnly);
  const now = useNow();
  return (
    <Screen
      title="Notifications"
      actions={
        <IconButton
          icon="settings-outline"
          label="Notification settings"
          size={22}
          onPress={() => navigation.navigate('NotificationSettings')}
        />
      }
    >
      <View style={styles.bar}>
        <Tabs tabs={filters} value={filter} onChange={setFilter} style={styles.filters} />
        <Pressable accessibilityRole="button" onPress={() => void markAllRead()} style={styles.end}>
          <Text style={styles.markAll}>Mark all read</Text>
        </Pressable>
      </View>
      <PagedList
        // Each filter begins at its top.
        key={filter}
        list={list}
        onEndReachedThreshold={0.4}
        keyExtractor={(row) => row._id}
        renderItem={({ item }) => (
          <NotificationRow notification={item} me={me} time={timeAgo(item.createdAt, now)} onPress={() => open(item)} />
        )}
        failed={serverMessage(list.error, 'Could not load notifications. Pull down to retry.')}
        empty={
          <EmptyState icon="notifications-outline" title={unreadOnly ? 'You are all caught up' : 'Nothing here yet'} />
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', paddingEnd: D.space.lg, paddingVertical: D.space.xs },
  filters: { flexShrink: 1 },
  end: { marginStart: 'auto' },
  markAll: { ...D.font.action, color: D.primary, paddingVertical: 14 },
});
