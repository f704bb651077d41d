import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { VideoPalette as V } from '#/core/theme/palette';
import { takeBackControl } from '#/platform/backControl';
import { Canvas } from '#/platform/canvas/Canvas';
import { IconButton } from '#/ui/IconButton';
import type { ColorMatrixFilter } from '../canvas/looks';

interface VideoEditorCanvaProps {
  videoUri: string;
  selectedFilter: ColorMatrixFilter;
  /** Holds picture and sound while a sheet covers them. */
  covered?: boolean;
  /** The phone's back control, which it takes for as long as it is drawn. */
  onBack: () => void;
}

/** A clip through a look, with play and pause. It fills its parent. */
export function VideoEditorCanva({ videoUri, selectedFilter, covered, onBack }: VideoEditorCanvaProps) {
  const { width, height } = useWindowDimensions();
  const [paused, setPaused] = useState(false);
  const inFront = useInFront();

  const back = useEffectEvent(onBack);
  useEffect(() => (inFront ? takeBackControl(() => back()) : undefined), [inFront]);

  return (
    <View style={styles.stage}>
      <Canvas
        scene={{ width, height, clip: videoUri, matrix: selectedFilter.matrix }}
        paused={paused || covered || !inFront}
      />
      <View pointerEvents="box-none" style={styles.middle}>
        <IconButton
          icon={paused ? 'play' : 'pause'}
          label={paused ? 'Play' : 'Pause'}
          size={36}
          color={V.text}
          disc={72}
          fill={V.scrim}
          onPress={() => setPaused(!paused)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: V.background },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
