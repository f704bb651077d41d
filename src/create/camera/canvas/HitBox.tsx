import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Point } from '#/platform/canvas/scene';
import type { Touchable } from './layers';

interface HitBoxProps {
  layer: Touchable;
  /** For screen readers, which can't read a canvas. */
  label: string;
  /** That of the canvas on the screen. */
  scale: number;
  /** The canvas draws by it, too. */
  dragged: SharedValue<Record<string, Point>>;
  /** Once, when the finger lifts. */
  onMoved: (id: string, place: Point) => void;
  onTap?: () => void;
}

/** The see-through box by which a text or a sticker is moved. Its parent runs from left to right. */
export function HitBox({ layer: { id, x, y, box }, label, scale, dragged, onMoved, onTap }: HitBoxProps) {
  // From the finger to the layer. A pan's own translation leaves out the way that it takes to be recognised.
  const grip = useSharedValue({ x: 0, y: 0 });

  const pan = Gesture.Pan()
    .maxPointers(1)
    .onBegin(({ absoluteX, absoluteY }) => {
      const from = dragged.get()[id] ?? { x, y };
      grip.set({ x: from.x - absoluteX / scale, y: from.y - absoluteY / scale });
    })
    .onUpdate(({ absoluteX, absoluteY }) => {
      const place = { x: grip.get().x + absoluteX / scale, y: grip.get().y + absoluteY / scale };
      dragged.set({ ...dragged.get(), [id]: place });
    })
    .onEnd(() => {
      scheduleOnRN(onMoved, id, dragged.get()[id] ?? { x, y });
    });
  const tap = Gesture.Tap().onEnd((_, success) => {
    if (success && onTap) scheduleOnRN(onTap);
  });

  const place = useAnimatedStyle(() => {
    const now = dragged.get()[id] ?? { x, y };
    return { transform: [{ translateX: now.x + box.x }, { translateY: now.y + box.y }] };
  });

  return (
    <GestureDetector gesture={Gesture.Race(pan, tap)}>
      <Animated.View
        accessible
        role={onTap ? 'button' : 'img'}
        aria-label={label}
        style={[styles.box, { width: box.width, height: box.height }, place]}
      />
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ box: { position: 'absolute', top: 0 } });
