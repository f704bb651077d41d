import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';

export interface PayButtonProps {
  /** In the user's language. */
  label: string;
  onPress: () => void;
  /** Gives it its height. */
  style: StyleProp<ViewStyle>;
}

/** Stands for Google's own button where there is none. */
export const DrawnPayButton = ({ label, onPress, style }: PayButtonProps) => (
  <Pressable role="button" onPress={onPress} style={[styles.button, style]}>
    <Text notranslate style={styles.label}>
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#747775',
    borderRadius: 24,
    backgroundColor: '#000000',
  },
  label: { fontSize: 16, fontWeight: '600', color: '#FFFFFF' },
});
