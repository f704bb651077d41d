import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { direction } from '#/platform/direction';

const TRACK = 260;
const THUMB = 28;
const LEAST = 1;
const MOST = 10;
const STEP = TRACK / (MOST - LEAST);

/** Whole kilometres. The thumb follows the finger, and glides to its value when it is let go. */
export function DistanceSlider({ value, onChange }: { value: number; onChange: (value: number) => void }) {
  const [place] = useState(() => new Animated.Value((value - LEAST) * STEP));
  const [dragging, setDragging] = useState(false);
  /** Where the track's left end is on the screen. */
  const left = useRef(0);

  useEffect(() => {
    if (!dragging)
      Animated.timing(place, { toValue: (value - LEAST) * STEP, duration: 120, useNativeDriver: false }).start();
  }, [place, value, dragging]);

  function follow({ nativeEvent }: GestureResponderEvent) {
    const fromLeft = Math.min(Math.max(nativeEvent.pageX - left.current, 0), TRACK);
    const along = direction.isRTL ? TRACK - fromLeft : fromLeft;
    place.setValue(along);
    onChange(Math.round(along / STEP) + LEAST);
  }

  return (
    <View
      accessible
      role="slider"
      aria-label={t('Select Distance')}
      aria-valuemin={LEAST}
      aria-valuemax={MOST}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        onChange(nativeEvent.actionName === 'increment' ? Math.min(value + 1, MOST) : Math.max(value - 1, LEAST))
      }
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX + THUMB / 2;
        setDragging(true);
        follow(event);
      }}
      onResponderMove={follow}
      onResponderRelease={() => setDragging(false)}
      onResponderTerminate={() => setDragging(false)}
      style={styles.slider}
    >
      <View style={styles.track}>
        <Animated.View style={[styles.filled, { width: place }]} />
      </View>
      <Animated.View style={[styles.thumb, { marginStart: place }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Only the slider itself takes touches: their places are counted from its edge.
  slider: {
    width: TRACK + THUMB,
    height: 48,
    justifyContent: 'center',
    pointerEvents: 'box-only',
    // A browser would take the drag for its own swipe back.
    ...({ touchAction: 'none' } as object),
  },
  track: {
    position: 'absolute',
    start: THUMB / 2,
    width: TRACK,
    height: 6,
    borderRadius: 3,
    backgroundColor: D.divider,
  },
  filled: { height: 6, borderRadius: 3, backgroundColor: D.primary },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 3,
    borderColor: D.primary,
    backgroundColor: fixedColor('#FFFFFF'),
    boxShadow: '0 1px 4px rgba(0,0,0,0.25)',
  },
});
