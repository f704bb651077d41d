import { Circle, Path, Rect } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type ArtProps, Backdrop, ink } from './Backdrop';

/** A page under a magnifying glass that finds nothing on it. */
export const NotFoundArt = ({ size }: ArtProps) => (
  <Backdrop size={size}>
    <Rect x={66} y={30} width={96} height={128} rx={12} fill="#FFFFFF" stroke={ink.outline} strokeWidth={4} />
    <Path d="M82 54h38" stroke={ink.grey} strokeWidth={9} strokeLinecap="round" />
    <Path d="M82 78h64M82 96h64M82 114h34" stroke={D.primarySoft} strokeWidth={8} strokeLinecap="round" />
    <Path d="M165 149l18 18" stroke={ink.outline} strokeWidth={11} strokeLinecap="round" />
    <Circle cx={146} cy={130} r={28} fill="#FFFFFF" fillOpacity={0.85} stroke={D.primary} strokeWidth={6.5} />
    <Path
      d="M137 124q0-9.5 9-9.5t9 8.5q0 6-9 9.5v4"
      stroke={ink.outline}
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Circle cx={146} cy={145} r={2.9} fill={ink.outline} />
  </Backdrop>
);
