import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useInFront } from '#/core/inFront';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Canvas } from '#/platform/canvas/Canvas';
import { LeftToRight } from '#/platform/LeftToRight';
import type { IconName } from '#/ui/IconButton';
import { Overlay } from '#/ui/Overlay';
import { PREVIEW_FILTERS } from '../canvas/looks';
import { type Range, RangeSlider, seconds } from '../canvas/RangeSlider';

interface VideoViewProps {
  videoUri: string;
  /** "Cancel" and the phone's back control. */
  onBack: () => void;
  /** Goes on with the clip as it is. */
  onDone: () => void;
}

const LONGEST = 10;

const ACTIONS: [string, IconName][] = [
  ['Audio', 'musical-note'],
  ['Text', 'text'],
  ['Split', 'cut-outline'],
  ['Replace', 'sync'],
];

/** The preview of a recorded clip, in a modal of its own. It is drawn only while it is open. */
export function VideoView({ videoUri, onBack, onDone }: VideoViewProps) {
  const [look, setLook] = useState(PREVIEW_FILTERS[0]);
  const [range, setRange] = useState<Range>([0, LONGEST]);
  return (
    <Overlay style={styles.ground} onBack={onBack}>
      <SafeAreaView style={styles.page}>
        <View style={styles.header}>
          <Pressable role="button" hitSlop={12} onPress={onBack}>
            <Text style={styles.cancel}>Cancel</Text>
          </Pressable>
          <Text role="heading" style={styles.title}>
            Edit Video
          </Text>
          <Pressable role="button" hitSlop={12} onPress={onDone}>
            <Text style={styles.done}>Done</Text>
          </Pressable>
        </View>
        <Player clip={videoUri} matrix={look.matrix} />
        <View style={styles.looks}>
          {PREVIEW_FILTERS.map((one) => (
            <Pressable
              key={one.id}
              role="radio"
              aria-checked={one === look}
              style={[styles.chip, one === look && { borderColor: V.accent }]}
              onPress={() => setLook(one)}
            >
              <Text style={[styles.chipName, one === look && { color: V.accent }]}>{one.name}</Text>
            </Pressable>
          ))}
        </View>
        <View style={styles.trim}>
          <LeftToRight style={styles.ends}>
            {range.map((time, end) => (
              <Text key={end} notranslate style={V.font.meta}>
                {seconds(time)}
              </Text>
            ))}
          </LeftToRight>
          <RangeSlider range={range} max={LONGEST} color={V.accent} onChange={setRange} />
        </View>
        <View style={styles.actions}>
          {ACTIONS.map(([label, icon]) => (
            <Pressable key={label} role="button" aria-label={t(label)} style={styles.action}>
              <Ionicons name={icon} size={22} color={V.text} />
              <Text style={V.font.meta}>{label}</Text>
            </Pressable>
          ))}
        </View>
      </SafeAreaView>
    </Overlay>
  );
}

function Player({ clip, matrix }: { clip: string; matrix: number[] }) {
  const wide = useWindowDimensions().width > 768;
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [paused, setPaused] = useState(true);
  const inFront = useInFront();
  return (
    <Pressable
      role="button"
      aria-label={t(paused ? 'Play' : 'Pause')}
      style={[styles.player, { width: wide ? '60%' : '100%' }]}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      onPress={() => setPaused(!paused)}
    >
      <View style={StyleSheet.absoluteFill}>
        <Canvas
          scene={{ width, height, clip, matrix, contain: true }}
          paused={paused || !inFront}
          onReady={() => setState('ready')}
          onError={() => setState('failed')}
        />
      </View>
      {state === 'loading' ? (
        <View style={styles.over}>
          <ActivityIndicator size="large" color={V.accent} />
          <Text style={V.font.body}>Loading Video Engine...</Text>
        </View>
      ) : null}
      {state === 'failed' ? (
        <View style={styles.over}>
          <Text style={V.font.body}>{"Couldn't load this"}</Text>
        </View>
      ) : null}
      {state === 'ready' && paused ? (
        <View style={[styles.over, styles.veil]}>
          <View style={styles.disc}>
            <Ionicons name="play" size={36} color={V.text} />
          </View>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: V.background },
  page: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: V.space.lg },
  cancel: { fontSize: 16, color: V.textSecondary },
  title: { fontSize: 17, fontWeight: '700', color: V.text },
  done: { fontSize: 16, fontWeight: '700', color: V.accent },
  player: { flex: 1, alignSelf: 'center', overflow: 'hidden' },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: V.space.md },
  veil: { backgroundColor: 'rgba(0,0,0,0.2)' },
  disc: { padding: 18, borderRadius: V.radius.pill, backgroundColor: V.scrimStrong },
  looks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: V.space.sm, padding: V.space.md },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 9,
    borderRadius: V.radius.pill,
    borderWidth: 1.5,
    borderColor: V.glass,
  },
  chipName: { fontSize: 13, fontWeight: '600', color: V.text },
  trim: { alignSelf: 'center', paddingTop: V.space.xs },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  actions: { flexDirection: 'row', justifyContent: 'space-around', paddingVertical: V.space.md },
  action: { minWidth: 56, alignItems: 'center', gap: V.space.xs },
});
