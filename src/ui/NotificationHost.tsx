import { useEffect, useState } from 'react';
import { AppState, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDrawnNotifications } from '#/platform/localNotifications';
import { later } from './later';

const Banner = later(() => import('./notification/Banner'));

/** Draws the app's notifications where the phone doesn't show them itself. */
export function NotificationHost() {
  const insets = useSafeAreaInsets();
  const shown = useDrawnNotifications().slice(0, 3);
  const [inFront, setInFront] = useState(() => AppState.currentState === 'active');
  useEffect(() => {
    const appState = AppState.addEventListener('change', (state) => setInFront(state === 'active'));
    return () => appState.remove();
  }, []);
  if (!shown.length) return null;
  return (
    <View
      pointerEvents="box-none"
      style={{
        position: 'absolute',
        top: insets.top + 8,
        start: 8,
        end: 8,
        gap: 8,
        maxWidth: 480,
        marginHorizontal: 'auto',
      }}
    >
      {shown.map((notification) => (
        <Banner key={notification.id} notification={notification} inFront={inFront} />
      ))}
    </View>
  );
}
