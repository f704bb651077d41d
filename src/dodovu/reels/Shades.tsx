import { LinearGradient } from 'expo-linear-gradient';
import { type DimensionValue, StyleSheet } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';

const CLEAR = 'rgba(0,0,0,0)';

/** Keeps white text readable over a bright picture; `bottom` is the height of the lower shade. */
export const Shades = ({ bottom }: { bottom: DimensionValue }) => (
  <>
    <LinearGradient colors={[V.scrimStrong, CLEAR]} style={[styles.shade, { top: 0, height: 120 }]} />
    <LinearGradient colors={[CLEAR, V.scrim, V.scrimStrong]} style={[styles.shade, { bottom: 0, height: bottom }]} />
  </>
);

const styles = StyleSheet.create({ shade: { position: 'absolute', start: 0, end: 0, pointerEvents: 'none' } });
