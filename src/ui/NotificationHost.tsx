import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppActive } from '#/core/inFront';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useDrawnNotifications } from '#/platform/localNotifications';
import { later } from './later';

const Banner = later(() => import('./notification/Banner'));

/** Draws the app's notifications where the phone doesn't show them itself. */
export function NotificationHost() {
  const insets = useSafeAreaInsets();
  const shown = useDrawnNotifications().slice(0, 3);
  const inFront = useAppActive();
  if (!shown.length) return null;
  return (
    <View pointerEvents="box-none" style={[styles.banners, { top: insets.top + D.space.sm }]}>
      {shown.map((notification) => (
        <Banner key={notification.id} notification={notification} inFront={inFront} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  banners: {
    position: 'absolute',
    start: D.space.sm,
    end: D.space.sm,
    gap: D.space.sm,
    maxWidth: D.column.form,
    marginHorizontal: 'auto',
  },
});
