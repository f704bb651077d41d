import type { SharedValue } from 'react-native-reanimated';

// A picture described as data: the same scene is shown and saved. All measures are points from its top left corner,
// and neither night nor Arabic changes them or its colours.

export interface Size {
  width: number;
  height: number;
}

export interface Point {
  x: number;
  y: number;
}

/** Decoded, ready to be drawn. */
export interface Picture extends Size {
  /** Only the canvas that made it knows what this is. */
  pixels: unknown;
}

/** One line. What its font lacks, such as Arabic or emoji, is drawn in the device's own fonts. */
export interface Lettering {
  text: string;
  font: string;
  size: number;
}

/** Measured from the place of its layer, where a text's baseline has its left end. */
export type Shape =
  | ({ kind: 'box'; color: string; radius: number } & Point & Size)
  | ({ kind: 'text'; color: string } & Lettering)
  | ({ kind: 'picture'; picture: Picture } & Size);

export interface Layer extends Point {
  id: string;
  shapes: Shape[];
}

export interface Scene extends Size {
  /** Covers the scene. */
  photo?: Picture;
  /** The address of a clip, which repeats in place of a photo. It is never saved. */
  clip?: string;
  /** A clip is shown whole instead of covering the scene. */
  contain?: boolean;
  /** A 4 by 5 colour matrix with offsets from 0 to 1, for the photo or the clip alone. */
  matrix: number[];
  layers?: Layer[];
}

export interface CanvasProps {
  scene: Scene;
  /** By id, where layers are drawn instead of at their own place: it follows a finger without React. */
  dragged?: SharedValue<Record<string, Point>>;
  paused?: boolean;
  muted?: boolean;
  /** The clip's first frame is there. */
  onReady?: () => void;
  /** The clip can't be played. */
  onError?: () => void;
}

/** Where something lies when it is scaled, without distortion, to cover a frame or to fit into it. */
export function fitted({ width, height }: Size, frame: Size, contain?: boolean) {
  'worklet';
  const scale = Math[contain ? 'min' : 'max'](frame.width / width, frame.height / height);
  const size = { width: width * scale, height: height * scale };
  return { x: (frame.width - size.width) / 2, y: (frame.height - size.height) / 2, ...size };
}

/** The pixels that a picture needs to cover so many; never more than it has. */
export function scaledDown(picture: Size, needed: Size): Size {
  const scale = Math.min(1, fitted(picture, needed).width / picture.width);
  return { width: Math.ceil(picture.width * scale), height: Math.ceil(picture.height * scale) };
}

/** A saved scene has the 1080 pixels of a reel on its shorter side, on every device. */
export function savedSize({ width, height }: Size) {
  const scale = 1080 / Math.min(width, height);
  return { scale, width: Math.round(width * scale), height: Math.round(height * scale) };
}

/** Its first letter decides on which side a line's punctuation and emoji stand, not the app's language. */
export const readsRightToLeft = (text: string) => /^\P{L}*[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/u.test(text);
