import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { paint } from './paint';
import { Person } from './Person';
import { Coin, Gift, Heart, Sparkle } from './things';

/** Somebody leans out of her own reel; hearts, coins and a gift come back. */
export const Create = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 360">
    <Defs>
      <ClipPath id="create-screen">
        <Path d="M40 0H320V160H254V300A20 20 0 0 1 234 320H126A20 20 0 0 1 106 300V160H40Z" />
      </ClipPath>
    </Defs>
    <Path
      d="M168 16C256 6 340 64 346 160C352 252 282 340 184 344C88 348 14 280 14 190C14 100 78 26 168 16Z"
      fill={paint.blue}
      fillOpacity={0.1}
    />

    <Rect x={98} y={30} width={164} height={298} rx={30} fill={paint.navy} />
    <Rect x={106} y={38} width={148} height={282} rx={22} fill={paint.blue} />
    <Circle cx={180} cy={172} r={66} fill={paint.sky} fillOpacity={0.45} />
    <Rect x={158} y={46} width={44} height={8} rx={4} fill={paint.navy} />

    <G clipPath="url(#create-screen)">
      <Person x={180} y={168} scale={1.28} skin="#8F5B3C" hair="#2B1D22" clothes={paint.coral} head="curly" glasses />
    </G>
    <G strokeLinecap="round" strokeLinejoin="round" fill="none">
      <Path d="M84 214C78 198 74 184 72 168" stroke="#8F5B3C" strokeWidth={17} />
      <Path
        d="M62 152L54 138M68 148L64 128M76 148V127M83 150L88 133M84 162L97 152"
        stroke="#8F5B3C"
        strokeWidth={7.5}
      />
      <Circle cx={73} cy={157} r={13} fill="#8F5B3C" />
      <Path d="M134 262C112 262 94 246 86 220" stroke="#F05656" strokeWidth={29} />
    </G>

    <G fill={paint.white}>
      <Path d="M126 76L142 85L126 94Z" strokeLinejoin="round" stroke={paint.white} strokeWidth={3} />
      <Rect x={120} y={302} width={120} height={5} rx={2.5} fillOpacity={0.5} />
      <Rect x={120} y={302} width={68} height={5} rx={2.5} />
      <Circle cx={188} cy={304.5} r={6} />
    </G>

    <Gift x={70} y={290} scale={1.1} turn={-6} />
    <Coin x={294} y={290} scale={1.2} />
    <Coin x={322} y={248} scale={0.85} turn={14} />
    <Coin x={40} y={84} scale={0.9} turn={-12} />
    <Heart x={296} y={176} scale={1.5} turn={10} />
    <Heart x={284} y={116} scale={1} turn={-12} />
    <Heart x={310} y={76} scale={0.75} turn={12} />
    <Sparkle x={78} y={48} />
    <Sparkle x={34} y={214} scale={0.8} fill={paint.sky} />
  </Svg>
);
