import { StyleSheet } from 'react-native';
import { Video } from '../Video';
import type { CanvasProps, Scene } from './scene';

export interface ClipVideoProps extends Omit<CanvasProps, 'scene' | 'dragged'>, Pick<Scene, 'contain'> {
  clip: string;
}

/** A clip that lies beneath a canvas, and is as large. */
export const ClipVideo = ({ clip, contain, paused, muted, onReady, onError }: ClipVideoProps) => (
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
);
