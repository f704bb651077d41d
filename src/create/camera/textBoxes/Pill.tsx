import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';

interface PillProps {
  title: string;
  fill: string;
  busy?: boolean;
  onPress?: () => void;
}

export const Pill = ({ title, fill, busy, onPress }: PillProps) => (
  <Pressable
    accessibilityRole="button"
    hitSlop={4}
    onPress={onPress}
    style={({ pressed }) => [styles.pill, { backgroundColor: fill }, pressed && styles.pressed]}
  >
    {busy ? <ActivityIndicator color={V.text} /> : <Text style={V.font.name}>{title}</Text>}
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    minWidth: 84,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: V.space.lg,
    borderRadius: V.radius.pill,
  },
  pressed: { opacity: 0.8 },
});
