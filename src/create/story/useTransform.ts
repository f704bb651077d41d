import { Gesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type Box, covers, follow, type Grip, type Point, scaledWithin, type Transform, UNMOVED } from './transform';

/** Stands for the photo among the layers' ids. */
export const PHOTO = 'photo';
const MIN_SCALE = { photo: 0.5, text: 0.4 };

export type Transforms = SharedValue<Record<string, Transform | undefined>>;

interface TransformOptions {
  /** The text layers, from the bottom up. */
  ids: string[];
  /** A photo lies under them, and takes the touches that meet no text. */
  photo: boolean;
  disabled: boolean;
  onTap: (id: string) => void;
  /** Once, when the fingers have lifted. */
  onChange: () => void;
}

/**
 * Moves, scales and turns what lies on the canvas, without drawing the screen anew. One gesture serves all of it: the
 * first finger takes a layer, and the second may come down anywhere, as two don't fit on a short word.
 */
export function useTransform({ ids, photo, disabled, onTap, onChange }: TransformOptions) {
  const state: Transforms = useSharedValue({});
  const boxes = useSharedValue<Record<string, Box | undefined>>({});
  const held = useSharedValue<(Grip & { id: string; moved: boolean }) | null>(null);

  const grip = (id: string, fingers: Point[], moved: boolean) => {
    'worklet';
    held.set({ id, fingers, moved, from: state.get()[id] ?? UNMOVED });
  };

  const under = (finger: Point) => {
    'worklet';
    const met = ids.findLast((id) => {
      const box = boxes.get()[id];
      return box && covers(box, state.get()[id] ?? UNMOVED, finger);
    });
    return met ?? (photo ? PHOTO : undefined);
  };

  const gesture = Gesture.Manual()
    .enabled(!disabled)
    .onTouchesDown(({ allTouches }, manager) => {
      'worklet';
      const id = held.get()?.id ?? under(allTouches[0]);
      if (!id) return;
      grip(id, allTouches, allTouches.length > 1);
      manager.activate();
    })
    .onTouchesMove(({ allTouches }) => {
      'worklet';
      const hold = held.get();
      if (!hold) return;
      const { to, moved } = follow(hold, allTouches, hold.id === PHOTO ? MIN_SCALE.photo : MIN_SCALE.text);
      state.set({ ...state.get(), [hold.id]: to });
      if (moved && !hold.moved) held.set({ ...hold, moved });
    })
    .onTouchesUp(({ allTouches, changedTouches }, manager) => {
      'worklet';
      const hold = held.get();
      const left = allTouches.filter((touch) => !changedTouches.some((lifted) => lifted.id === touch.id));
      if (left.length) return void (hold && grip(hold.id, left, true));
      if (hold && !hold.moved && hold.id !== PHOTO) scheduleOnRN(onTap, hold.id);
      manager.end();
    })
    .onFinalize(() => {
      'worklet';
      if (held.get()?.moved) scheduleOnRN(onChange);
      held.set(null);
    });

  function changePhoto(change: (now: Transform) => Partial<Transform>) {
    const now = state.get()[PHOTO] ?? UNMOVED;
    state.set({ ...state.get(), [PHOTO]: { ...now, ...change(now) } });
    onChange();
  }

  return {
    gesture,
    state,
    /** Where a text layer was laid out on the canvas. */
    setBox: (id: string, box: Box) =>
      boxes.modify((all) => {
        'worklet';
        return { ...all, [id]: box };
      }),
    reset: () => changePhoto(() => UNMOVED),
    nudgeScale: (factor: number) => changePhoto(({ s }) => ({ s: scaledWithin(s * factor, MIN_SCALE.photo) })),
    rotateBy: (angle: number) => changePhoto(({ r }) => ({ r: r + angle })),
  };
}

export const useTransformStyle = (state: Transforms, id: string) =>
  useAnimatedStyle(() => {
    const { x, y, s, r } = state.get()[id] ?? UNMOVED;
    return { transform: [{ translateX: x }, { translateY: y }, { scale: s }, { rotate: `${r}rad` }] };
  });
