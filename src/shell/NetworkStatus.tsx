import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { create } from 'zustand';
import { APP_CRASH, installGlobalHandler } from '#/core/crash';
import { listen } from '#/core/events';
import { isConnected, reachesServer } from '#/core/net/connection';
import { SERVER_FAIL, SERVER_OK } from '#/core/net/serverEvents';
import { announce } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { reachability, type Reachability } from '#/platform/reachability';
import { FallbackScreen } from '#/ui/FallbackScreen';
import type { IconName } from '#/ui/IconButton';

const OFFLINE_AFTER = 1500;
const BACK_ONLINE_FOR = 2500;
const FAILURES = 3;
const PICTURE_AFTER = 2000;

const loadPicture = () => import('#/ui/fallback/Art').catch(() => undefined);

/** What isn't known yet counts as there. */
export const isOffline = ({ isConnected, isInternetReachable }: Reachability) =>
  isConnected === false || isInternetReachable === false;

function useNetwork() {
  const [offline, setOffline] = useState(false);
  const [backOnline, setBackOnline] = useState(false);
  /** The user has set the page aside, until the network is back. */
  const [dismissed, setDismissed] = useState(false);

  useEffect(() => {
    let wasOffline = false;
    let offlineTimer: ReturnType<typeof setTimeout>;
    let backOnlineTimer: ReturnType<typeof setTimeout>;
    let last: Reachability | undefined;
    const online = () => {
      setOffline(false);
      setDismissed(false);
      if (!wasOffline) return;
      wasOffline = false;
      setBackOnline(true);
      clearTimeout(backOnlineTimer);
      backOnlineTimer = setTimeout(() => setBackOnline(false), BACK_ONLINE_FOR);
    };
    const check = async (state: Reachability) => {
      const there = await reachesServer(state);
      if (last !== state) return;
      if (there) return online();
      wasOffline = true;
      setOffline(true);
    };
    const stop = reachability.listen((state) => {
      last = state;
      clearTimeout(offlineTimer);
      if (isOffline(state)) offlineTimer = setTimeout(check, OFFLINE_AFTER, state);
      else if (state.isInternetReachable) online();
      // An iPhone forgets what it knew whenever it is asked: that alone is no return.
      else if (wasOffline) void check(state);
    });
    const stopOk = listen(SERVER_OK, () => {
      if (wasOffline && last?.isConnected) online();
    });
    return () => {
      last = undefined;
      stop();
      stopOk();
      clearTimeout(offlineTimer);
      clearTimeout(backOnlineTimer);
    };
  }, []);

  const retry = async () => {
    if (await isConnected()) setOffline(false);
  };
  return { offline, backOnline, dismissed, dismiss: () => setDismissed(true), retry };
}

function useServerDown() {
  const [failures, setFailures] = useState(0);
  useEffect(() => {
    const stopFail = listen(SERVER_FAIL, () => setFailures((count) => count + 1));
    const stopOk = listen(SERVER_OK, () => setFailures(0));
    return () => {
      stopFail();
      stopOk();
    };
  }, []);
  return failures >= FAILURES;
}

/** Says over every screen when the network or the server is gone, and stands in for an app that would have ended. */
export function NetworkStatus({ onHome, children }: PropsWithChildren<{ onHome: () => void }>) {
  const { offline, backOnline, dismissed, dismiss, retry } = useNetwork();
  const serverDown = useServerDown();
  const [crashed, setCrashed] = useState(false);

  useEffect(() => {
    installGlobalHandler();
    return listen(APP_CRASH, () => setCrashed(true));
  }, []);

  useEffect(() => {
    // Without network a browser couldn't get the picture of the offline page any more.
    const timer = setTimeout(loadPicture, PICTURE_AFTER);
    return () => clearTimeout(timer);
  }, []);

  const leave = () => {
    setCrashed(false);
    onHome();
  };

  const page = crashed ? (
    <FallbackScreen kind="crash" primaryLabel="Go to Home" onPrimary={leave} />
  ) : offline && !dismissed ? (
    <FallbackScreen kind="offline" onPrimary={retry} secondaryLabel="Continue offline" onSecondary={dismiss} />
  ) : undefined;
  return (
    <>
      {/* Always a view of its own: a phone would otherwise take the screens out for a moment as a page comes or goes. */}
      <View collapsable={false} aria-hidden={!!page} style={styles.app}>
        {children}
      </View>
      {page ? (
        <View style={styles.page}>{page}</View>
      ) : (
        <Pill kind={backOnline ? 'back' : offline ? 'offline' : serverDown ? 'server' : undefined} />
      )}
    </>
  );
}

const pills: Record<string, { text: string; icon: IconName; color: string }> = {
  back: { text: 'Back online', icon: 'wifi', color: D.online },
  offline: { text: 'No internet connection', icon: 'cloud-offline-outline', color: D.danger },
  server: { text: "Can't reach Plendi right now · Retrying", icon: 'server-outline', color: '#1C2B33' },
};

/** For a screen whose last line can't be scrolled out from under the pill. */
export const usePillShown = create(() => false);

function Pill({ kind }: { kind?: string }) {
  // It keeps its text while it fades out.
  const [last, setLast] = useState(kind);
  const [shown] = useState(() => new Animated.Value(0));
  if (kind && kind !== last) setLast(kind);

  useEffect(() => {
    usePillShown.setState(!!kind);
    if (kind) announce(pills[kind].text);
    Animated.timing(shown, { toValue: kind ? 1 : 0, duration: 220, useNativeDriver: true }).start(
      ({ finished }) => finished && !kind && setLast(undefined),
    );
  }, [kind, shown]);

  if (!last) return null;
  const { text, icon, color } = pills[last];
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [24, 0] });
  return (
    <View pointerEvents="none" style={styles.place}>
      <Animated.View
        role="status"
        style={[styles.pill, { backgroundColor: color, opacity: shown, transform: [{ translateY }] }]}
      >
        <Ionicons name={icon} size={15} color={D.onPrimary} />
        <Text numberOfLines={1} style={styles.text}>
          {text}
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  page: { ...StyleSheet.absoluteFill },
  place: { position: 'absolute', bottom: 70, start: D.space.lg, end: D.space.lg, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: 36,
    borderRadius: 18,
    paddingHorizontal: D.space.lg,
    maxWidth: '100%',
    boxShadow: '0 2px 10px rgba(0,0,0,0.25)',
  },
  text: { flexShrink: 1, fontSize: 13, fontWeight: '600', color: D.onPrimary },
});
