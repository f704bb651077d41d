import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { serverMessage } from '#/core/net/errors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { Chip } from '#/ui/Chip';
import { EmptyState } from '#/ui/EmptyState';
import { PagedList } from '#/ui/PagedList';
import { ScreenHeader } from '#/ui/ScreenHeader';
import { NotificationRow } from './NotificationRow';
import { timeAgo } from './timeAgo';
import { useNotifications } from './useNotifications';

export default function NotificationPage({ navigation }: ScreenProps<'NotificationPage'>) {
  const [unreadOnly, setUnreadOnly] = useState(false);
  const { me, list, markAllRead, open } = useNotifications(unreadOnly);
  const now = useNow();
  return (
    <View style={styles.page}>
      <ScreenHeader title="Notifications">
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('Notification settings')}
          hitSlop={12}
          onPress={() => navigation.navigate('NotificationSettings')}
        >
          <Ionicons name="settings-outline" size={22} color={D.text} />
        </Pressable>
      </ScreenHeader>
      <View style={styles.bar}>
        <Chip title="All" selected={!unreadOnly} onPress={() => setUnreadOnly(false)} />
        <Chip title="Unread" selected={unreadOnly} onPress={() => setUnreadOnly(true)} />
        <Text accessibilityRole="button" onPress={() => void markAllRead()} style={styles.markAll}>
          Mark all read
        </Text>
      </View>
      <PagedList
        list={list}
        keyExtractor={(row) => row._id}
        renderItem={({ item }) => (
          <NotificationRow
            notification={item}
            me={me}
            time={timeAgo(item.createdAt, now)}
            onPress={() => void open(item)}
          />
        )}
        failed={serverMessage(list.error, 'Could not load notifications. Pull down to retry.')}
        empty={
          <EmptyState icon="notifications-outline" title={unreadOnly ? 'You are all caught up' : 'Nothing here yet'} />
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: D.surface },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 6 },
  markAll: { ...D.font.action, color: D.primary, marginStart: 'auto', paddingVertical: 14 },
});
