import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { playVoice, stopVoice, usePlayingVoice } from './voice';

interface VoicePlayerProps {
  /** Of its message: a forwarded voice note has the same address as the first. */
  id: string;
  /** Missing where there is nothing that may be played. */
  url?: string;
}

export function VoicePlayer({ id, url }: VoicePlayerProps) {
  const playing = usePlayingVoice((voice) => voice.id === id);
  return (
    <Pressable
      role="button"
      accessibilityLabel={t(playing ? 'Stop voice message' : 'Play voice message')}
      disabled={!url}
      onPress={() => (playing ? stopVoice() : url && playVoice(id, url))}
      style={[styles.row, !url && styles.off]}
    >
      <Avatar size={40} />
      <Ionicons name={playing ? 'stop-circle-outline' : 'play-circle-outline'} size={35} color={D.text} />
      <Waveform isPlaying={playing} />
    </Pressable>
  );
}

const BARS = 50;
const TALLEST = 40;
const RESTING = 20;
// One path in place of fifty views in every voice card.
const bars = Array.from({ length: BARS }, (_, index) => `M${index * 3 + 1.5} 1V${TALLEST - 1}`).join('');

function Waveform({ isPlaying }: { isPlaying: boolean }) {
  const [scale] = useState(() => new Animated.Value(10 / TALLEST));

  useEffect(() => {
    if (!isPlaying) return;
    const moveTo = (height: number, duration: number) =>
      Animated.timing(scale, { toValue: height / TALLEST, duration, useNativeDriver: true }).start();
    const step = () => moveTo(10 + Math.floor(Math.random() * 30), 300);
    step();
    const timer = setInterval(step, 600);
    return () => {
      clearInterval(timer);
      moveTo(RESTING, 200);
    };
  }, [isPlaying, scale]);

  return (
    <View style={styles.waveform}>
      <Animated.View style={[styles.bars, { transform: [{ scaleY: scale }] }]}>
        {/* Night mode turns `color`, and leaves a `stroke` alone. */}
        <Svg width={BARS * 3} height={TALLEST} color={D.text}>
          <Path d={bars} stroke="currentColor" strokeWidth={1.5} strokeLinecap="round" />
        </Svg>
      </Animated.View>
      <View style={styles.track} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, height: 50 },
  off: { opacity: 0.4 },
  waveform: { flex: 1, height: 50, alignItems: 'center', gap: 3, overflow: 'hidden' },
  bars: { height: 30, justifyContent: 'flex-end', transformOrigin: 'bottom' },
  track: { alignSelf: 'stretch', height: 4, borderRadius: 2, backgroundColor: '#CCCCCC' },
});
