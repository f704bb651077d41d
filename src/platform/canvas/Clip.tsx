import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { ClipVideo, type ClipVideoProps } from './ClipVideo';
import type { Frame } from './paint';
import type { Scene } from './scene';

export interface ClipProps extends ClipVideoProps, Pick<Scene, 'matrix'> {
  /** Where an iPhone's canvas takes the clip from. */
  frame: SharedValue<Frame | undefined>;
}

/** The app's own view: what lies in it is seen through a colour matrix. */
const ColorMatrix: ComponentType<ViewProps & { matrix?: number[] }> = requireOptionalNativeModule('ColorMatrix')
  ? requireNativeView('ColorMatrix')
  : View;

/** A clip beneath the canvas. Skia's own reader of videos ends the app on phones with Qualcomm's decoder. */
export const Clip = ({ matrix, ...video }: ClipProps) => (
  <ColorMatrix matrix={matrix} style={StyleSheet.absoluteFill}>
    <ClipVideo {...video} />
  </ColorMatrix>
);
