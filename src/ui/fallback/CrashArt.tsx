import { G, Path, Rect } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type ArtProps, Backdrop, ink } from './Backdrop';

/** A dizzy phone with a sticking plaster. */
export const CrashArt = ({ size }: ArtProps) => (
  <Backdrop size={size}>
    <Rect x={80} y={26} width={80} height={156} rx={15} fill="#FFFFFF" stroke={ink.outline} strokeWidth={4} />
    <Rect x={89} y={44} width={62} height={118} rx={6} fill={D.primarySoft} />
    <Path d="M112 35h16M114 172h12" stroke={ink.outline} strokeWidth={3} strokeLinecap="round" />
    <Path
      d="M99 86l12 12m0-12l-12 12M129 86l12 12m0-12l-12 12"
      stroke={ink.outline}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <Path
      d="M102 124q4.5-8 9 0t9 0t9 0t9 0"
      stroke={ink.outline}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Path
      d="M66 74l-11-6M63 92H50M66 110l-11 6M174 92l11-6M177 110h13M174 128l11 6"
      stroke={ink.red}
      strokeWidth={4}
      strokeLinecap="round"
    />
    <G transform="translate(152 42) rotate(38)">
      <Rect x={-31} y={-10.5} width={62} height={21} rx={10.5} fill={ink.yellow} stroke={ink.outline} strokeWidth={3} />
      <Rect x={-10} y={-9} width={20} height={18} fill="#FBD38D" />
      <Path d="M-4-3.5h0M4-3.5h0M-4 3.5h0M4 3.5h0" stroke={ink.outline} strokeWidth={2.5} strokeLinecap="round" />
    </G>
  </Backdrop>
);
