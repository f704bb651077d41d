import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { paint } from './paint';
import { Person } from './Person';
import { Bubble, Heart, Sparkle } from './things';

/** Two people talk: each leans out of a speech bubble. */
export const Connect = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 360">
    <Defs>
      <ClipPath id="connect-her">
        <Path d="M30 0H196V178A24 24 0 0 1 172 202H54A24 24 0 0 1 30 178Z" />
      </ClipPath>
      <ClipPath id="connect-him">
        <Path d="M158 120H330V292A24 24 0 0 1 306 316H182A24 24 0 0 1 158 292Z" />
      </ClipPath>
    </Defs>
    <Path
      d="M180 18C262 10 338 72 344 158C350 250 286 336 190 342C92 348 18 284 16 188C14 96 88 26 180 18Z"
      fill={paint.blue}
      fillOpacity={0.1}
    />

    <Path
      d="M54 92H172A32 32 0 0 1 204 124V178A32 32 0 0 1 172 210H78L44 236C42 238 39 236 40 233L44 208A32 32 0 0 1 22 178V124A32 32 0 0 1 54 92Z"
      fill={paint.blue}
    />
    <G clipPath="url(#connect-her)">
      <Person x={110} y={112} scale={1.1} skin="#F0B48C" hair="#3A2430" clothes={paint.yellow} head="long" />
    </G>

    <Path
      d="M182 206H306A32 32 0 0 1 338 238V292A32 32 0 0 1 316 322L322 344C323 347 320 349 317 347L284 324H182A32 32 0 0 1 150 292V238A32 32 0 0 1 182 206Z"
      fill={paint.mint}
    />
    <G clipPath="url(#connect-him)">
      <Person x={248} y={228} scale={1.1} skin="#C68A5C" hair="#1E2433" clothes={paint.white} head="ghutra" beard />
    </G>

    <G transform="translate(274 92) rotate(9)">
      <Rect x={-40} y={-44} width={80} height={92} rx={10} fill={paint.white} />
      <Rect
        x={-40}
        y={-44}
        width={80}
        height={92}
        rx={10}
        fill="none"
        stroke={paint.navy}
        strokeOpacity={0.08}
        strokeWidth={2}
      />
      <Rect x={-32} y={-36} width={64} height={58} rx={6} fill={paint.sky} />
      <Circle cx={14} cy={-18} r={8} fill={paint.yellow} />
      <Path d="M-32 16V8L-14 -12L4 8L12 0L32 16A6 6 0 0 1 26 22H-26A6 6 0 0 1 -32 16Z" fill={paint.deep} />
      <Heart x={-22} y={35} scale={0.5} />
      <Rect x={-10} y={32} width={34} height={6} rx={3} fill={paint.pale} />
    </G>

    <Bubble x={84} y={284} fill={paint.coral}>
      <Circle cx={-14} r={5} fill={paint.white} fillOpacity={0.6} />
      <Circle r={5} fill={paint.white} />
      <Circle cx={14} r={5} fill={paint.white} fillOpacity={0.6} />
    </Bubble>
    <Heart x={222} y={168} scale={1.1} turn={-12} />
    <Sparkle x={40} y={62} />
    <Sparkle x={326} y={176} scale={0.8} fill={paint.sky} />
  </Svg>
);
