import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { ON_SOFT_PINK, SOFT_PINK } from './FoodColors';
import { Icon } from './Icon';

/** The badge of a discount. */
export const Offer = ({ children, ticket }: { children: string; ticket?: boolean }) => (
  <View style={styles.badge}>
    {ticket ? <Icon type="MaterialCommunityIcons" name="ticket-percent" size={14} color={ON_SOFT_PINK} /> : null}
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.xs,
    paddingHorizontal: D.space.sm,
    paddingVertical: 3,
    borderRadius: D.radius.sm,
    backgroundColor: SOFT_PINK,
  },
  text: { fontSize: 12, fontWeight: '700', color: ON_SOFT_PINK },
});
