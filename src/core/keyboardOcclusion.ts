import { useEffect, useState } from 'react';
import { Dimensions } from 'react-native';
import { create } from 'zustand';
import { keyboard, type KeyboardPlace } from '#/platform/keyboard';

/** How much of the window's bottom edge the phone's own controls take. The app's outermost view keeps it. */
export const useRootBottomInset = create(() => 0);

/** How far the keyboard reaches above the safe area of a screen of this height. */
export function occlusionOf({ screenY, height = 0 }: KeyboardPlace, screenHeight: number, bottomInset: number) {
  // An iPhone that fades its keyboard gives no edge, but 0.
  const covered = screenY ? screenHeight - screenY : height;
  return Math.max(0, covered - bottomInset);
}

/** How far the keyboard reaches above the safe area, for what is anchored to a bottom edge that doesn't move up by itself. */
export function useKeyboardOcclusion() {
  const [occlusion, setOcclusion] = useState(0);
  useEffect(
    () =>
      keyboard.listen((place) => {
        // The physical screen, system bars included: the keyboard's edge is reported in its coordinates.
        setOcclusion(place ? occlusionOf(place, Dimensions.get('screen').height, useRootBottomInset.getState()) : 0);
      }),
    [],
  );
  return occlusion;
}
