import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { asNoun } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';

const LENGTH = 200;
const THUMB = 24;
const [SMALLEST, LARGEST] = [11, 30];

const sizeAt = (position: number) => Math.round(SMALLEST + (position / LENGTH) * (LARGEST - SMALLEST));

/** A slider for a text's size. It opens at its smallest, and says nothing until it is dragged. */
export function VolumeBar({ onChange }: { onChange: (size: number) => void }) {
  const [position, setPosition] = useState(0);
  const origin = useRef(0);

  function follow({ nativeEvent }: GestureResponderEvent) {
    const next = Math.min(LENGTH, Math.max(0, nativeEvent.pageX - origin.current));
    setPosition(next);
    onChange(sizeAt(next));
  }

  return (
    <LeftToRight style={styles.bar}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: position }]} />
      </View>
      <View
        role="slider"
        aria-label={asNoun('Size')}
        aria-valuemin={SMALLEST}
        aria-valuemax={LARGEST}
        aria-valuenow={sizeAt(position)}
        hitSlop={10}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={({ nativeEvent }) => {
          origin.current = nativeEvent.pageX - position;
        }}
        onResponderMove={follow}
        style={[styles.thumb, { transform: [{ translateX: position }] }]}
      />
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  bar: { width: LENGTH + THUMB, height: 44, justifyContent: 'center' },
  track: { height: 6, marginHorizontal: THUMB / 2, borderRadius: 3, backgroundColor: 'rgba(160,160,160,0.6)' },
  fill: { height: 6, borderRadius: 3, backgroundColor: '#007bff' },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2, backgroundColor: '#007bff' },
});
