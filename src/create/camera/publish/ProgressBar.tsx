import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

interface ProgressBarProps {
  percent: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export const ProgressBar = ({ percent, color = D.primary, style }: ProgressBarProps) => (
  <View role="progressbar" aria-valuemin={0} aria-valuemax={100} aria-valuenow={percent} style={[styles.track, style]}>
    <View style={[styles.bar, { width: `${percent}%`, backgroundColor: color }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: D.fill },
  bar: { height: '100%', borderRadius: 5 },
});
