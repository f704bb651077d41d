import type { PropsWithChildren } from 'react';
import Svg, { Circle, Ellipse } from 'react-native-svg';
import { DodovuPalette as D } from '#/core/theme/palette';

export const ink = { outline: '#1C2B33', grey: '#BCC0C4', red: '#F3425F', yellow: '#F7B928', green: '#45BD62' };

export interface ArtProps {
  size?: number;
}

/** What all pictures of the fallback pages stand on. */
export function Backdrop({ size = 220, children }: PropsWithChildren<ArtProps>) {
  return (
    <Svg width={size} height={size * 0.9} viewBox="0 0 240 210">
      <Ellipse cx={120} cy={203} rx={58} ry={6} fill="#000000" opacity={0.06} />
      <Circle cx={120} cy={102} r={90} fill={D.primarySoft} />
      <Circle cx={18} cy={62} r={5} fill={ink.yellow} />
      <Circle cx={218} cy={46} r={4.5} fill={ink.green} />
      <Circle cx={224} cy={146} r={6} fill={D.primary} opacity={0.3} />
      <Circle cx={24} cy={152} r={4} fill={ink.red} />
      {children}
    </Svg>
  );
}
