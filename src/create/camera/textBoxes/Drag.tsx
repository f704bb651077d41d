import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import type { TextBox } from './textBoxes';

interface DragProps {
  box: TextBox;
  /** Without its delete button. */
  bare: boolean;
  onPositionChange: (x: number, y: number) => void;
  onDoubleTap?: () => void;
  onDelete: () => void;
}

/** Milliseconds from one touch to the next. */
const DOUBLE_TAP = 300;

function sinceLastTouch(touchedAt: { get: () => number; set: (time: number) => void }) {
  'worklet';
  const before = touchedAt.get();
  touchedAt.set(Date.now());
  return Date.now() - before;
}

/** A text that follows the finger. A double tap shows and hides its delete button. */
export function Drag({ box, bare, onPositionChange, onDoubleTap, onDelete }: DragProps) {
  const [deletable, setDeletable] = useState(false);
  const place = useSharedValue({ x: box.x, y: box.y });
  /** Where the finger holds it. */
  const grip = useSharedValue({ x: 0, y: 0 });
  const touchedAt = useSharedValue(0);

  function handleDoubleTap() {
    setDeletable((shown) => !shown);
    onDoubleTap?.();
  }

  const pan = Gesture.Pan()
    .minDistance(2)
    .onBegin(({ absoluteX, absoluteY }) => {
      grip.set({ x: absoluteX - place.get().x, y: absoluteY - place.get().y });
      if (sinceLastTouch(touchedAt) < DOUBLE_TAP) scheduleOnRN(handleDoubleTap);
    })
    .onUpdate(({ absoluteX, absoluteY }) => place.set({ x: absoluteX - grip.get().x, y: absoluteY - grip.get().y }))
    .onEnd(() => scheduleOnRN(onPositionChange, place.get().x, place.get().y));
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: place.get().x }, { translateY: place.get().y }],
  }));

  return (
    <Animated.View style={[styles.box, { zIndex: box.zIndex }, placed]}>
      <GestureDetector gesture={pan}>
        <View collapsable={false} style={styles.grip}>
          <UserText
            selectable={false}
            style={{ fontSize: box.fontSize, fontFamily: box.fontFamily, color: fixedColor(box.fontColor) }}
          >
            {box.text}
          </UserText>
        </View>
      </GestureDetector>
      {deletable && !bare ? (
        <IconButton
          icon="close"
          label="Delete"
          size={16}
          color={V.text}
          disc={30}
          fill={V.accent}
          onPress={onDelete}
          style={styles.delete}
        />
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', top: 0, start: 0, maxWidth: '70%' },
  grip: { minWidth: 44, minHeight: 44 },
  delete: { position: 'absolute', top: -20, end: -10 },
});
