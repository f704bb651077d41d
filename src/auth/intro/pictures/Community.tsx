import Svg, { Circle } from 'react-native-svg';

export const Community = () => (
  <Svg width="100%" height="100%" viewBox="0 0 360 360">
    <Circle cx={180} cy={180} r={160} fill="#0866FF" fillOpacity={0.12} />
  </Svg>
);
