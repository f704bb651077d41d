import { type ComponentRef, useEffect, useRef } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { Clip } from './Clip';
import { type Drawing, drawingOf, type Frame, paint, record } from './paint';
import type { CanvasProps } from './scene';
import { SkiaPictureView, SkiaViewApi } from './skia';

/** Shows a scene. One sees through where nothing is drawn, and touches pass through it. */
export function Canvas({ scene, dragged, ...playback }: CanvasProps) {
  const view = useRef<ComponentRef<typeof SkiaPictureView>>(null);
  const shown = useSharedValue<{ viewId: number; drawing: Drawing } | undefined>(undefined);
  const frame = useSharedValue<Frame | undefined>(undefined);

  useEffect(() => {
    const now = { viewId: view.current!.nativeId, drawing: drawingOf(scene) };
    shown.set(now);
    // An iPhone may have thrown the picture away while the app was behind others.
    const appState = AppState.addEventListener('change', (state) => state === 'active' && shown.set({ ...now }));
    return () => appState.remove();
  }, [scene, shown]);

  useAnimatedReaction(
    () => [shown.get(), frame.get(), dragged?.get()] as const,
    ([now, frameNow, places]) => {
      if (!now) return;
      const picture = record((canvas) => paint(canvas, now.drawing, frameNow, places));
      SkiaViewApi.setJsiProperty(now.viewId, 'picture', picture);
      // The view has a hold of its own. Left to the collector, each of these would keep a clip's frame in memory.
      picture.dispose();
    },
  );

  const { width, height, clip, contain, matrix } = scene;
  return (
    <View pointerEvents="none" style={{ width, height }}>
      {clip ? <Clip key={clip} clip={clip} contain={contain} matrix={matrix} frame={frame} {...playback} /> : null}
      <SkiaPictureView ref={view} style={StyleSheet.absoluteFill} />
    </View>
  );
}
