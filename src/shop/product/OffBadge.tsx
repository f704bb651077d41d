import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';

/** "15% OFF"; nothing without a discount. */
export const OffBadge = ({ discount, style }: { discount: number; style?: StyleProp<TextStyle> }) =>
  discount ? <Text style={[styles.badge, style]}>{`${discount}% OFF`}</Text> : null;

const styles = StyleSheet.create({
  badge: {
    fontSize: 12,
    fontWeight: '700',
    color: D.onPrimary,
    paddingHorizontal: D.space.sm,
    paddingVertical: 3,
    borderRadius: D.radius.sm,
    overflow: 'hidden',
    backgroundColor: D.danger,
  },
});
