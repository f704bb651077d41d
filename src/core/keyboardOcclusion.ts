import { useEffect, useState } from 'react';
import { create } from 'zustand';
import { keyboard, type KeyboardPlace } from '#/platform/keyboard';

/** How much of the window's bottom edge the phone's own controls take. The app's outermost view keeps it. */
export const useRootBottomInset = create(() => 0);

/** How far a keyboard at `place` reaches above the safe area. */
export const occlusionOf = ({ height, withControls }: KeyboardPlace, bottomInset: number) =>
  Math.max(0, withControls ? height - bottomInset : height);

/** How far the keyboard reaches above the safe area, for what is anchored to a bottom edge that doesn't move up by itself. */
export function useKeyboardOcclusion() {
  const [occlusion, setOcclusion] = useState(0);
  useEffect(
    () => keyboard.listen((place) => setOcclusion(place ? occlusionOf(place, useRootBottomInset.getState()) : 0)),
    [],
  );
  return occlusion;
}
