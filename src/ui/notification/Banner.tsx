import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type LocalNotification, pressDrawn } from '#/platform/localNotifications';
import { Avatar } from '../Avatar';

const SHOWN_FOR = 6000;

/** One notification, drawn by the app. */
export default function Banner({ notification, inFront }: { notification: LocalNotification; inFront: boolean }) {
  const { title, body, data, call } = notification;
  const [shown] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 200, useNativeDriver: false }).start();
  }, [shown]);

  // It waits for a user who is elsewhere; a newer one under the same id is shown for as long again.
  useEffect(() => {
    if (notification.call || !inFront) return;
    const timer = setTimeout(pressDrawn, SHOWN_FOR, notification);
    return () => clearTimeout(timer);
  }, [notification, inFront]);

  return (
    <Animated.View
      style={{
        opacity: shown,
        transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] }) }],
      }}
    >
      <Pressable role="status" aria-live="polite" onPress={() => pressDrawn(notification, 'open')} style={styles.card}>
        <View style={styles.row}>
          <Avatar image={data.actorImage} size={D.avatar.md} />
          <View style={styles.texts}>
            <Text notranslate numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            {body ? (
              <Text notranslate numberOfLines={2} style={styles.body}>
                {body}
              </Text>
            ) : null}
          </View>
        </View>
        {call ? (
          <View style={styles.buttons}>
            <CallButton
              title={call.decline}
              color={fixedColor(D.danger)}
              onPress={() => pressDrawn(notification, 'decline')}
            />
            <CallButton
              title={call.answer}
              color={fixedColor(D.online)}
              onPress={() => pressDrawn(notification, 'answer')}
            />
          </View>
        ) : null}
      </Pressable>
    </Animated.View>
  );
}

const CallButton = ({ title, color, onPress }: { title: string; color: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, { backgroundColor: color }, pressed && { opacity: 0.7 }]}
  >
    <Ionicons name="call" size={16} color={D.onPrimary} />
    <Text notranslate style={styles.label}>
      {title}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    borderRadius: 16,
    padding: D.space.md,
    gap: D.space.md,
    backgroundColor: D.surface,
    boxShadow: '0 6px 24px rgba(0,0,0,0.22)',
    // By night no shadow tells it from what lies beneath.
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  texts: { flex: 1 },
  title: { ...D.font.name },
  body: { ...D.font.meta, marginTop: 1, lineHeight: 18 },
  buttons: { flexDirection: 'row', gap: 10 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: D.space.sm,
    minHeight: 42,
    borderRadius: 21,
  },
  label: { fontSize: 15, fontWeight: '600', color: D.onPrimary },
});
