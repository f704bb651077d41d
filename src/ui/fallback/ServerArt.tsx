import { Circle, Path, Rect } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type ArtProps, Backdrop, ink } from './Backdrop';

const slots = [
  [44, ink.green],
  [78, ink.red],
  [112, ink.green],
] as const;

/** A server asleep, its cable unplugged. */
export const ServerArt = ({ size }: ArtProps) => (
  <Backdrop size={size}>
    <Path d="M104 146v20q0 12 12 12h4" stroke={ink.outline} strokeWidth={4} strokeLinecap="round" fill="none" />
    <Path d="M120 168h10q10 0 10 10t-10 10h-10z" fill={D.primary} />
    <Path d="M140 173.5h6M140 182.5h6" stroke={ink.outline} strokeWidth={3} strokeLinecap="round" />
    <Path d="M184 168h-10q-10 0-10 10t10 10h10z" fill={ink.grey} />
    <Path d="M184 178h8q12 0 12-12v-6" stroke={ink.grey} strokeWidth={4} strokeLinecap="round" fill="none" />
    <Path d="M149 163l3-8M157 163l5-7M153 193v8" stroke={ink.yellow} strokeWidth={3.5} strokeLinecap="round" />
    <Rect x={68} y={34} width={86} height={114} rx={12} fill="#FFFFFF" stroke={ink.outline} strokeWidth={4} />
    {slots.map(([y]) => (
      <Rect
        key={y}
        x={78}
        y={y}
        width={66}
        height={26}
        rx={7}
        fill={D.primarySoft}
        stroke={ink.outline}
        strokeWidth={3}
      />
    ))}
    {slots.map(([y, light]) => (
      <Circle key={y} cx={91} cy={y + 13} r={4.5} fill={light} />
    ))}
    <Path d="M104 57h28M104 91h28M104 125h28" stroke={ink.grey} strokeWidth={4.5} strokeLinecap="round" />
    <Path
      d="M166 50h15l-15 18h15"
      stroke={D.primary}
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Path
      d="M187 27h10l-10 12h10"
      stroke={D.primary}
      strokeWidth={3.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
      opacity={0.55}
    />
  </Backdrop>
);
