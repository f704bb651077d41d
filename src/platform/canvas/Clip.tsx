import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { Video } from '../Video';
import type { Frame } from './paint';
import type { CanvasProps, Scene } from './scene';

export interface ClipProps extends Omit<CanvasProps, 'scene' | 'dragged'>, Pick<Scene, 'contain' | 'matrix'> {
  clip: string;
  /** Where an iPhone's canvas takes the clip from. */
  frame: SharedValue<Frame | undefined>;
}

/** The app's own view: what lies in it is seen through a colour matrix. */
const ColorMatrix: ComponentType<ViewProps & { matrix?: number[] }> = requireOptionalNativeModule('ColorMatrix')
  ? requireNativeView('ColorMatrix')
  : View;

/** A clip beneath the canvas. Skia's own reader of videos ends the app on phones with Qualcomm's decoder. */
export const Clip = ({ clip, contain, matrix, paused, muted, onReady, onError }: ClipProps) => (
  <ColorMatrix matrix={matrix} style={StyleSheet.absoluteFill}>
    <Video
      source={{ uri: clip }}
      repeat
      overlaps
      resizeMode={contain ? 'contain' : 'cover'}
      paused={paused}
      muted={muted}
      // Else the look would colour the black around it, too.
      style={[StyleSheet.absoluteFill, { backgroundColor: 'transparent' }]}
      onLoad={onReady}
      onError={onError}
    />
  </ColorMatrix>
);
