/*
 * Draws a person as stacked SVG shapes, where whatever comes later in the markup covers what came
 * before. `Person` picks an entry of `heads` by its `head` prop and calls it twice: `back` before
 * the body and `front` after the face, so hair or cloth can pass behind the neck and still frame
 * the forehead. The shapes share one origin at the head's centre, and the outer group scales and
 * places them together.
 */
import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path } from 'react-native-svg';
import { paint } from './paint';

/**
 * `head` takes its names from the keys of `heads`, so a new entry there is accepted here at once.
 * `hair` also colours the beard; for `hijab` it is the colour of the cloth, and with `ghutra` it
 * shows only in a beard.
 */
interface PersonProps {
  x: number;
  y: number;
  scale?: number;
  skin: string;
  hair: string;
  clothes: string;
  head: keyof typeof heads;
  beard?: boolean;
  glasses?: boolean;
  /** Held up or in front of the body. */
  children?: ReactNode;
}

/**
 * Fixed, because the `ghutra` layers take no `hair`; the cloth behind the head has a darker shade
 * of its own.
 */
const ghutra = '#F7FAFF';

/** What lies behind the face and what lies over it. */
const heads = {
  short: {
    // Nothing lies behind short hair, but the function must exist: `Person` calls `back` whatever
    // the head.
    back: () => null,
    front: (hair: string) => (
      <Path
        d="M-26 -2C-32 -30 -20 -42 -2 -41C4 -46 32 -42 26 -2C24 -9 22 -14 18 -18C6 -12 -8 -14 -17 -20C-21 -14 -24 -9 -26 -2Z"
        fill={hair}
      />
    ),
  },
  long: {
    // Goes under the clothes, so the shoulders cover the strands where the two overlap.
    back: (hair: string) => (
      <Path
        d="M0 -39C-24 -39 -32 -22 -31 2C-30 22 -36 34 -40 46C-26 58 26 58 40 46C36 34 30 22 31 2C32 -22 24 -39 0 -39Z"
        fill={hair}
      />
    ),
    front: (hair: string) => (
      <Path
        d="M-26 2C-28 -26 -14 -38 2 -38C20 -38 28 -24 26 2C24 -8 20 -16 8 -22C-2 -12 -18 -10 -23 -8C-25 -5 -25 -2 -26 2Z"
        fill={hair}
      />
    ),
  },
  bun: {
    // The knot spans y -56 to -30 and the front hair reaches up to -38, so only its upper part
    // sticks out.
    back: (hair: string) => <Circle cx={2} cy={-43} r={13} fill={hair} />,
    front: (hair: string) => (
      <Path
        d="M-26 2C-29 -24 -16 -38 0 -38C18 -38 29 -24 26 2C24 -8 20 -17 10 -23C0 -16 -14 -16 -20 -16C-23 -10 -25 -4 -26 2Z"
        fill={hair}
      />
    ),
  },
  curly: {
    // Each triple is centre x, centre y and radius. The key joins the two coordinates, as in
    // "-24-8", so no two circles may share a centre.
    back: (hair: string) => (
      <G fill={hair}>
        {[
          [-24, -8, 12],
          [-24, -24, 13],
          [-10, -36, 14],
          [8, -37, 14],
          [23, -26, 13],
          [25, -9, 12],
        ].map(([cx, cy, r]) => (
          <Circle key={`${cx}${cy}`} cx={cx} cy={cy} r={r} />
        ))}
      </G>
    ),
    front: (hair: string) => (
      <Path
        d="M-26 -4C-30 -47 30 -47 26 -4C22 -14 14 -13 9 -19C3 -13 -5 -13 -10 -19C-14 -13 -22 -14 -26 -4Z"
        fill={hair}
      />
    ),
  },
  hijab: {
    back: (hair: string) => (
      <Path
        d="M0 -41C-26 -41 -34 -22 -32 2C-31 20 -38 30 -42 48C-24 64 24 64 42 48C38 30 31 20 32 2C34 -22 26 -41 0 -41Z"
        fill={hair}
      />
    ),
    // The path holds an inner outline that `evenodd` leaves unfilled, so the face shows through an
    // opening 44 wide. The face itself is 48 wide: the cloth overlaps its edges and hides the
    // ears.
    front: (hair: string) => (
      <G>
        <Path
          d="M0 -41C-26 -41 -34 -22 -32 2C-31 20 -34 30 -36 44C-18 58 18 58 36 44C34 30 31 20 32 2C34 -22 26 -41 0 -41ZM0 -27C14 -27 22 -16 22 0C22 16 12 27 0 27C-12 27 -22 16 -22 0C-22 -16 -14 -27 0 -27Z"
          fill={hair}
          fillRule="evenodd"
        />
        <Path
          d="M-22 18C-14 34 10 40 33 26"
          stroke={paint.navy}
          strokeOpacity={0.16}
          strokeWidth={3}
          strokeLinecap="round"
          fill="none"
        />
      </G>
    ),
  },
  ghutra: {
    back: () => <Path d="M-30 -10C-31 16 -33 32 -37 47H37C33 32 31 16 30 -10Z" fill="#D5E2F8" />,
    front: () => (
      <G>
        <Path
          d="M-30 -10C-33 -34 -20 -47 0 -47C20 -47 33 -34 30 -10C33 10 36 30 44 50C31 42 25 18 23 -8C16 -16 -16 -16 -23 -8C-25 18 -31 42 -44 50C-36 30 -33 10 -30 -10Z"
          fill={ghutra}
        />
        <Path
          d="M-29 -21C-16 -30 16 -30 29 -21"
          stroke={paint.navy}
          strokeWidth={5}
          strokeLinecap="round"
          fill="none"
        />
        <Path
          d="M-29 -28C-16 -37 16 -37 29 -28"
          stroke={paint.navy}
          strokeWidth={4}
          strokeLinecap="round"
          fill="none"
        />
      </G>
    ),
  },
};

/** A friendly head with shoulders; the head's centre is at `x`, `y`. */
export function Person({ x, y, scale = 1, skin, hair, clothes, head, beard, glasses, children }: PersonProps) {
  // Points are scaled first and then moved, so `scale` leaves the head's centre where it is. With
  // y 168 and scale 1.28 the clothes, which end at 190, reach down to 168 + 190 × 1.28 = 411.2; a
  // drawing that should end sooner has to clip them. `children` come last, over the front hair,
  // and use the same scaled coordinates.
  return (
    <G transform={`translate(${x} ${y}) scale(${scale})`}>
      {heads[head].back(hair)}
      <Path d="M-56 190V112C-56 70 -44 50 -14 43H14C44 50 56 70 56 112V190Z" fill={clothes} />
      <Path d="M-10 18H10V42C10 54 -10 54 -10 42Z" fill={skin} />
      <Path d="M-10 26C-4 33 4 33 10 26V34C4 39 -4 39 -10 34Z" fill={paint.navy} fillOpacity={0.14} />
      <Circle cx={-24} cy={2} r={5} fill={skin} />
      <Circle cx={24} cy={2} r={5} fill={skin} />
      <Path d="M-24 -8C-24 -24 -14 -32 0 -32C14 -32 24 -24 24 -8V4C24 20 13 30 0 30C-13 30 -24 20 -24 4Z" fill={skin} />
      <Ellipse cx={-15} cy={6} rx={4.5} ry={3} fill={paint.coral} fillOpacity={0.35} />
      <Ellipse cx={15} cy={6} rx={4.5} ry={3} fill={paint.coral} fillOpacity={0.35} />
      {beard ? (
        <Path
          d="M-24 0C-24 22 -13 32 0 32C13 32 24 22 24 0C20 9 14 10 8 9C4 7 -4 7 -8 9C-14 10 -20 9 -24 0Z"
          fill={hair}
        />
      ) : null}
      <G fill={paint.navy}>
        <Circle cx={-9} cy={-3} r={2.6} />
        <Circle cx={9} cy={-3} r={2.6} />
      </G>
      <G stroke={paint.navy} strokeLinecap="round" fill="none">
        <Path d="M-13 -10Q-9 -13 -5 -11M13 -10Q9 -13 5 -11" strokeWidth={2} />
        {glasses ? (
          <Path
            d="M-17 -3a8 8 0 1 0 16 0a8 8 0 1 0 -16 0M1 -3a8 8 0 1 0 16 0a8 8 0 1 0 -16 0M-1 -4h2"
            strokeWidth={2}
          />
        ) : null}
      </G>
      <Path d="M-8 11C-5 13 5 13 8 11C8 18 4 21 0 21C-4 21 -8 18 -8 11Z" fill={paint.white} />
      {heads[head].front(hair)}
      {children}
    </G>
  );
}
