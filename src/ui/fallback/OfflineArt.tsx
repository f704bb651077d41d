import { Circle, Path } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';
import { type ArtProps, Backdrop, ink } from './Backdrop';

/** A cloud without Wi-Fi, its plug pulled. */
export const OfflineArt = ({ size }: ArtProps) => (
  <Backdrop size={size}>
    <Path d="M120 126v12c0 8 12 6 12 14" stroke={ink.outline} strokeWidth={4} strokeLinecap="round" fill="none" />
    <Path d="M127 172v9M137 172v9" stroke={ink.outline} strokeWidth={3.5} strokeLinecap="round" />
    <Path d="M124 151h16a4 4 0 0 1 4 4v7c0 7-5 12-12 12s-12-5-12-12v-7a4 4 0 0 1 4-4z" fill={D.primary} />
    <Path
      d="M76 130a29 29 0 0 1-3-57.8a43 43 0 0 1 82-9.2a34 34 0 0 1 9 67z"
      fill="#FFFFFF"
      stroke={ink.outline}
      strokeWidth={4}
      strokeLinejoin="round"
    />
    <Path
      d="M96 84a34 34 0 0 1 48 0M106 96a20 20 0 0 1 28 0"
      stroke={ink.grey}
      strokeWidth={6.5}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={120} cy={110} r={5} fill={ink.grey} />
    <Path d="M98 73l44 44" stroke="#FFFFFF" strokeWidth={12} strokeLinecap="round" />
    <Path d="M98 73l44 44" stroke={ink.red} strokeWidth={5.5} strokeLinecap="round" />
  </Backdrop>
);
