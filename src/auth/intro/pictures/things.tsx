/*
 * Small props for the drawings, each drawn around its own 0, 0. They hand their place to `at`,
 * which turns it into one SVG transform, so a shape's path never needs to know where it ends up.
 */
import type { PropsWithChildren } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';
import { paint } from './paint';

interface Place {
  x: number;
  y: number;
  scale?: number;
  turn?: number;
}

/**
 * SVG applies the list from right to left: scale, then rotate, then move, so size and turn leave
 * the centre alone. A coin of radius 18 at x 294 with scale 1.2 gets radius 21.6 and stays centred
 * on 294. `turn` is in degrees, clockwise when positive.
 */
const at = ({ x, y, scale = 1, turn = 0 }: Place) => `translate(${x} ${y}) rotate(${turn}) scale(${scale})`;

export const Heart = ({ fill = paint.coral, ...place }: Place & { fill?: string }) => (
  <Path
    transform={at(place)}
    d="M0 14C-20 2 -18 -14 -8 -14C-3 -14 0 -10 0 -7C0 -10 3 -14 8 -14C18 -14 20 2 0 14Z"
    fill={fill}
  />
);

/**
 * The yellow disc sits 2 up and 2 left of the amber one, which leaves a rim at the lower right;
 * the star shares its shifted centre.
 */
export const Coin = (place: Place) => (
  <G transform={at(place)}>
    <Circle r={18} fill={paint.amber} />
    <Circle cx={-2} cy={-2} r={16} fill={paint.yellow} />
    <Path d="M-2 -11L0.8 -5.4L7 -4.6L2.5 -0.3L3.6 5.9L-2 3L-7.6 5.9L-6.5 -0.3L-11 -4.6L-4.8 -5.4Z" fill={paint.amber} />
  </G>
);

export const Gift = (place: Place) => (
  <G transform={at(place)}>
    <Path
      d="M0 -22C-10 -40 -28 -34 -22 -24C-19 -19 -8 -21 0 -22C8 -21 19 -19 22 -24C28 -34 10 -40 0 -22Z"
      fill="none"
      stroke={paint.yellow}
      strokeWidth={6}
      strokeLinejoin="round"
    />
    <Path d="M-27 -4H27V24C27 28 24 31 20 31H-20C-24 31 -27 28 -27 24Z" fill={paint.coral} />
    <Rect x={-32} y={-21} width={64} height={18} rx={5} fill="#FF8787" />
    <Rect x={-6} y={-21} width={12} height={52} fill={paint.yellow} />
  </G>
);

/** A small speech bubble; what it says stands around its middle. */
export const Bubble = ({ fill, children, ...place }: PropsWithChildren<Place & { fill: string }>) => (
  <G transform={at(place)}>
    <Path d="M-18 -20H18A20 20 0 0 1 18 20H-6L-24 31C-26 32 -28 31 -27 28L-25 18.7A20 20 0 0 1 -18 -20Z" fill={fill} />
    {children}
  </G>
);

/** Small shapes that fill the air. */
export const Sparkle = ({ fill = paint.yellow, ...place }: Place & { fill?: string }) => (
  <Path
    transform={at(place)}
    d="M0 -12C1.5 -3 3 -1.5 12 0C3 1.5 1.5 3 0 12C-1.5 3 -3 1.5 -12 0C-3 -1.5 -1.5 -3 0 -12Z"
    fill={fill}
  />
);
