import { type ComponentRef, useEffect, useRef } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { ClipFrames } from './ClipFrames';
import { type Drawing, drawingOf, type Frame, paint, record } from './paint';
import type { CanvasProps } from './scene';
import { SkiaPictureView, SkiaViewApi } from './skia';

/** Shows a scene. One sees through where nothing is drawn, and touches pass through it. */
export function Canvas({ scene, dragged, ...playback }: CanvasProps) {
  const view = useRef<ComponentRef<typeof SkiaPictureView>>(null);
  const shown = useSharedValue<{ viewId: number; drawing: Drawing } | undefined>(undefined);
  const frame = useSharedValue<Frame | undefined>(undefined);

  useEffect(() => shown.set({ viewId: view.current!.nativeId, drawing: drawingOf(scene) }), [scene, shown]);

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

  return (
    <>
      <SkiaPictureView ref={view} pointerEvents="none" style={{ width: scene.width, height: scene.height }} />
      {scene.clip ? <ClipFrames key={scene.clip} address={scene.clip} frame={frame} {...playback} /> : null}
    </>
  );
}
