import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';
import { useAppActive } from '#/core/inFront';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { closeToast, type Toast, usePopups } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePreparing } from '#/platform/preparing';

// Every open sheet has a host of its own, since it lies above the app's; the newest one shows.
const useHosts = create<{ ids: number[] }>(() => ({ ids: [] }));
let lastHost = 0;
const nextHost = () => ++lastHost;

export function ToastHost() {
  const [id] = useState(nextHost);
  const toast = usePopups((popups) => popups.toast);
  const preparing = usePreparing();
  const keyboard = useKeyboardOcclusion();
  const onTop = useHosts((hosts) => hosts.ids.at(-1) === id);
  useEffect(() => {
    useHosts.setState(({ ids }) => ({ ids: [...ids, id] }));
    return () => useHosts.setState(({ ids }) => ({ ids: ids.filter((one) => one !== id) }));
  }, [id]);
  if (!onTop) return null;
  if (toast) return <ToastCard key={toast.id} {...toast} keyboard={keyboard} />;
  return preparing ? <ToastCard id={0} type="info" title="Preparing your video…" keyboard={keyboard} /> : null;
}

const icons = {
  success: { name: 'checkmark-circle', color: D.online },
  error: { name: 'alert-circle', color: D.danger },
  info: { name: 'information-circle', color: D.primary },
} as const;

type ToastCardProps = Toast & { id: number; keyboard: number };

function ToastCard({ id, type, title, detail, position = 'top', time = 4000, keyboard }: ToastCardProps) {
  const insets = useSafeAreaInsets();
  const inFront = useAppActive();
  const [shown] = useState(() => new Animated.Value(0));
  const below = position === 'bottom';

  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: 180, useNativeDriver: true }).start();
  }, [shown]);

  // It waits for a user who is elsewhere.
  useEffect(() => {
    if (!inFront) return;
    const timer = setTimeout(() => closeToast(id), time);
    return () => clearTimeout(timer);
  }, [id, inFront, time]);

  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        styles.place,
        below ? { bottom: keyboard + insets.bottom + 72 } : { top: insets.top + 12 },
        {
          opacity: shown,
          transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [below ? 24 : -24, 0] }) }],
        },
      ]}
    >
      <Pressable onPress={() => closeToast(id)} style={styles.card} role="status">
        <Ionicons {...icons[type]} size={22} />
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {detail ? <Text style={styles.detail}>{detail}</Text> : null}
        </View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: D.space.lg, end: D.space.lg, alignItems: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: 460,
    minHeight: 48,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: D.radius.lg,
    backgroundColor: D.surface,
    boxShadow: '0 4px 16px rgba(0,0,0,0.18)',
    // By night no shadow tells it from what lies beneath.
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: D.hairline,
  },
  texts: { flexShrink: 1 },
  title: { fontSize: 14, fontWeight: '600', color: D.text },
  detail: { fontSize: 13, color: D.textSecondary, marginTop: 2 },
});
