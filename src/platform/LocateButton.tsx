import { Pressable, StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

/** Leads a map back to the user's own dot, where the map has no such button itself. */
export const LocateButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable role="button" aria-label={label} style={styles.button} onPress={onPress}>
    <Svg width={22} height={22} viewBox="0 0 24 24" fill="none" stroke="#4285F4" strokeWidth={2}>
      <Circle cx={12} cy={12} r={7.5} />
      <Circle cx={12} cy={12} r={3} fill="#4285F4" />
      <Path d="M12 1v3M12 20v3M1 12h3M20 12h3" />
    </Svg>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 12,
    end: 12,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
