import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** How many things wait; nothing while there are none. */
export function Badge({ count, max = 99, style }: { count?: number; max?: number; style?: StyleProp<ViewStyle> }) {
  if (!count) return null;
  return (
    <View style={[styles.badge, style]}>
      <Text notranslate style={styles.count}>
        {count > max ? `${max}+` : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: D.space.xs,
    borderRadius: D.radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.danger,
  },
  count: { fontSize: 11, fontWeight: '700', color: D.onPrimary },
});
