import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';

/** Start and end, in seconds. */
export type Range = [number, number];

interface RangeSliderProps {
  range: Range;
  max: number;
  color: string;
  onChange: (range: Range) => void;
}

const THUMB = 26;
const STEP = 0.1;

export const seconds = (time: number) => `${time.toFixed(1)}s`;

/** One end is moved to the nearest step, and stays a step short of the other. */
function withEnd([start, end]: Range, which: number, time: number, max: number): Range {
  const [least, most] = which ? [start + STEP, max] : [0, end - STEP];
  const snapped = Math.round(Math.min(most, Math.max(least, time)) * 10) / 10;
  return which ? [start, snapped] : [snapped, end];
}

/** A stretch of time between two thumbs. */
export function RangeSlider({ range, max, color, onChange }: RangeSliderProps) {
  const length = Math.min(useWindowDimensions().width, 640) - 60;
  const held = useRef({ pageX: 0, from: range, which: 0 });
  const [start, end] = range.map((time) => (time / max) * length);

  function follow({ nativeEvent }: GestureResponderEvent) {
    const { pageX, from, which } = held.current;
    onChange(withEnd(from, which, from[which] + ((nativeEvent.pageX - pageX) / length) * max, max));
  }

  return (
    <LeftToRight style={[styles.slider, { width: length + THUMB }]}>
      <View style={styles.track}>
        <View
          style={[styles.span, { width: end - start, backgroundColor: color, transform: [{ translateX: start }] }]}
        />
      </View>
      {[start, end].map((at, which) => (
        <View
          key={which}
          role="slider"
          aria-label={t(which ? 'End time' : 'Start time')}
          aria-valuemin={0}
          aria-valuemax={max}
          aria-valuetext={seconds(range[which])}
          hitSlop={10}
          onStartShouldSetResponder={() => true}
          onResponderTerminationRequest={() => false}
          onResponderGrant={({ nativeEvent }) => {
            held.current = { pageX: nativeEvent.pageX, from: range, which };
          }}
          onResponderMove={follow}
          style={[
            styles.thumb,
            { backgroundColor: color, transform: [{ translateX: at }] },
            // Of two thumbs on each other, the one that has room to move lies on top.
            !which && start > length / 2 && styles.onTop,
          ]}
        />
      ))}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  slider: { height: 44, alignSelf: 'center', justifyContent: 'center', userSelect: 'none' },
  track: { height: 4, marginHorizontal: THUMB / 2, borderRadius: 2, backgroundColor: 'rgba(150,150,150,0.45)' },
  span: { height: 4 },
  thumb: {
    position: 'absolute',
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    boxShadow: '0 1px 3px rgba(0,0,0,0.35)',
  },
  onTop: { zIndex: 1 },
});
