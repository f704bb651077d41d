import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { paint } from './paint';
import { Person } from './Person';
import { Bubble, Heart, Sparkle } from './things';

/** A group around somebody who is live. */
export const Community = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 360">
    <Defs>
      <ClipPath id="community-background">
        <Path d="M0 0H360V190H340A160 156 0 0 1 20 190H0Z" />
      </ClipPath>
    </Defs>
    <Path
      d="M180 20C276 20 340 96 340 190A160 156 0 0 1 20 190C20 96 84 20 180 20Z"
      fill={paint.blue}
      fillOpacity={0.1}
    />
    <G clipPath="url(#community-background)">
      <Person x={116} y={140} scale={0.86} skin="#C68A5C" hair="#1E2433" clothes={paint.white} head="ghutra" beard />
      <Person x={246} y={140} scale={0.86} skin="#F2C29C" hair="#5B3522" clothes={paint.sky} head="short" />
      <Person x={66} y={214} scale={0.96} skin="#DDA273" hair="#3A2430" clothes={paint.yellow} head="bun" />
      <Person x={296} y={214} scale={0.96} skin="#8F5B3C" hair="#2B1D22" clothes={paint.mint} head="curly" />
      <Person x={180} y={208} scale={1.16} skin="#F2C29C" hair={paint.coral} clothes={paint.blue} head="hijab" />
      <G>
        <Rect x={219} y={252} width={12} height={52} rx={6} fill={paint.navy} transform="rotate(18 225 278)" />
        <Circle cx={234} cy={248} r={14} fill={paint.navy} />
        <Path d="M222 244L246 252" stroke={paint.sky} strokeWidth={3} />
        <Path
          d="M252 372C268 340 252 310 226 288"
          stroke={paint.blue}
          strokeWidth={30}
          strokeLinecap="round"
          fill="none"
        />
        <Circle cx={222} cy={284} r={14} fill="#F2C29C" />
      </G>
    </G>
    <G transform="translate(180 52)">
      <Rect x={-44} y={-20} width={88} height={40} rx={20} fill={paint.coral} />
      <Circle r={6} fill={paint.white} />
      <Path
        d="M-13 -9A14 14 0 0 0 -13 9M13 -9A14 14 0 0 1 13 9M-22 -13A24 24 0 0 0 -22 13M22 -13A24 24 0 0 1 22 13"
        stroke={paint.white}
        strokeWidth={4}
        strokeLinecap="round"
        fill="none"
      />
    </G>
    <Heart x={300} y={92} scale={1.2} turn={14} />
    <Heart x={328} y={136} scale={0.7} turn={-10} />
    <Bubble x={48} y={124} fill={paint.mint}>
      <Heart x={0} y={0} scale={0.85} fill={paint.white} />
    </Bubble>
    <Sparkle x={92} y={66} />
  </Svg>
);
