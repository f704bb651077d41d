/*
 * Shows the live broadcasts as full pages, with a back button and a "Go live" button fixed on top.
 * LivePager loads the list and decides which page is active; this screen just turns each item into
 * a ListofLiveChild. The buttons come after the pager, so they are drawn over it and stay put
 * while pages move.
 */
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { VideoPalette as V } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { darkColors } from '../room/look';
import { Stage } from '../room/Stage';
import { ListofLiveChild } from './ListofLiveChild';
import { LivePager } from './LivePager';

/**
 * The accents must follow the spread, or those of `darkColors` would win.
 */
const glassColors = { ...darkColors, accent: 'rgba(255,255,255,0.22)', accentPressed: V.glass };

export default function ListofLive({ navigation }: ScreenProps<'ListofLive'>) {
  // Null, not undefined, when nobody is signed in, as the pages expect.
  const userid = useUser().user?._id ?? null;
  const { top } = useSafeAreaInsets();
  return (
    <Stage>
      <LivePager renderPage={(item, isActive) => <ListofLiveChild item={item} isActive={isActive} userid={userid} />} />
      <IconButton
        icon="arrow-back"
        label="Back"
        disc={40}
        color={V.text}
        fill={V.chip}
        onPress={() => navigation.goBack()}
        style={[styles.back, { top: top + V.space.sm }]}
      />
      <Button
        title="Go live"
        icon="videocam"
        colors={glassColors}
        onPress={() => navigation.navigate('CreateStream')}
        style={styles.goLive}
      />
    </Stage>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', start: V.space.md },
  goLive: { position: 'absolute', end: V.space.lg, bottom: V.space.lg, paddingHorizontal: V.space.xl },
});
