import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { AppNotification } from '#/core/notifications/records';
import { shorten } from '#/core/shorten';
import { DodovuPalette as D } from '#/core/theme/palette';
import { lineStart } from '#/i18n/lineStart';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { badgeFor, describe, noticeFor } from './kinds';

/** A longer name would push the rest of the sentence out of its lines. */
const LONGEST_NAME = 40;

interface NotificationRowProps {
  notification: AppNotification;
  /** The signed-in user's id. */
  me: string;
  /** How long ago it was. */
  time: string;
  onPress: () => void;
}

export function NotificationRow({ notification, me, time, onPress }: NotificationRowProps) {
  const { type, actor, preview, read } = notification;
  const notice = noticeFor(notification, me);
  const badge = badgeFor(type);
  const thumbnail = notice ? undefined : mediaUrl(notification.thumbnail);
  const background = read ? D.surface : D.primarySoft;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityState={{ selected: !read }}
      onPress={onPress}
      style={({ pressed }) => [styles.row, { backgroundColor: pressed ? D.fill : background }]}
    >
      {notice ? (
        <View style={[styles.tile, { backgroundColor: notice.color }]}>
          <Ionicons name={notice.icon} size={26} color={D.onPrimary} />
        </View>
      ) : (
        <View>
          <Avatar image={actor?.image} size={D.avatar.lg} />
          <View style={[styles.badge, { backgroundColor: badge.color, borderColor: background }]}>
            <Ionicons name={badge.icon} size={13} color={D.onPrimary} />
          </View>
        </View>
      )}
      <View style={styles.texts}>
        {notice ? (
          <Text style={styles.name}>{notice.title}</Text>
        ) : (
          <Text notranslate numberOfLines={5} style={styles.sentence}>
            {lineStart}
            <Text notranslate style={styles.name}>
              {shorten(actor?.name || t('Someone'), LONGEST_NAME)}
            </Text>
            {` ${describe(notification)}`}
          </Text>
        )}
        {notice && preview && preview !== notice.title ? (
          <Text notranslate numberOfLines={3} style={styles.preview}>
            {preview}
          </Text>
        ) : null}
        {time ? <Text style={[styles.time, !read && styles.newTime]}>{time}</Text> : null}
      </View>
      {thumbnail ? <Image source={{ uri: thumbnail }} style={styles.thumbnail} contentFit="cover" /> : null}
      {!thumbnail && !read ? <View style={styles.dot} /> : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 10,
  },
  tile: {
    width: D.avatar.lg,
    height: D.avatar.lg,
    borderRadius: D.avatar.lg / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    bottom: -3,
    end: -5,
    width: 26,
    height: 26,
    borderRadius: 13,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: 2 },
  sentence: { ...D.font.body },
  name: { ...D.font.name, lineHeight: 20 },
  preview: { ...D.font.body, color: D.textSecondary },
  time: { ...D.font.meta },
  newTime: { color: D.onPrimarySoft, fontWeight: '600' },
  thumbnail: { width: 52, height: 52, borderRadius: D.radius.md, backgroundColor: D.fill },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: D.primary },
});
