/*
 * Dims the screen behind a dot, a caption and three rings that swell and fade. The rings differ
 * only in their delay, and each runs its own loop and reads size and opacity from that one clock.
 */
import { Animated, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useLoop } from './useLoop';

const GROWING = 1200;

/** Over the whole screen. Presses go through: a slow line must not lock the user in. */
export const PulseLoader = ({ text = 'Loading...' }: { text?: string }) => (
  <View role="progressbar" style={styles.overlay}>
    <View style={styles.middle}>
      {[0, 400, 800].map((delay) => (
        <Ring key={delay} delay={delay} />
      ))}
      <View style={styles.dot} />
    </View>
    <Text style={styles.text}>{text}</Text>
  </View>
);

function Ring({ delay }: { delay: number }) {
  // The round holds the wait and the growth, so the delays 0, 400 and 800 give rounds of 1200,
  // 1600 and 2000 ms.
  const time = useLoop(delay + GROWING);
  // Clamping keeps a ring still while it waits: with delay 400 it stays at scale 0.5 until 400 ms,
  // then reaches 1.6 at 1600.
  const from = (outputRange: number[]) =>
    time.interpolate({ inputRange: [delay, delay + GROWING], outputRange, extrapolate: 'clamp' });
  return <Animated.View style={[styles.ring, { opacity: from([0.7, 0]), transform: [{ scale: from([0.5, 1.6]) }] }]} />;
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, ...centred, backgroundColor: 'rgba(0, 0, 0, 0.4)', pointerEvents: 'none' },
  middle: { ...centred, width: 120, height: 120 },
  ring: { ...StyleSheet.absoluteFill, borderRadius: 60, backgroundColor: '#ff6b6b' },
  dot: { width: 50, height: 50, borderRadius: 25, backgroundColor: '#ff4757' },
  text: { ...D.font.name, color: D.onPrimary },
});
