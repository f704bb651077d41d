import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { goTab } from '#/shell/goTab';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';

const ways = {
  shop: { onward: 'Continue Shopping', home: 'ShoppingDashboard', orders: 'MyOrder' },
  food: { onward: 'Continue', home: 'FoodDashboard', orders: 'MyOrderfood' },
} as const;

export default function ViewOrder({ route, navigation }: ScreenProps<'ViewOrder'>) {
  const { orderid, modulename } = route.params;
  const { onward, home, orders } = ways[modulename ?? 'shop'];
  return (
    <ScrollScreen width={D.column.form} contentStyle={styles.content}>
      <Ionicons name="checkmark-circle" size={104} color={D.online} style={styles.tick} />
      <Text accessibilityRole="header" style={styles.title}>
        Order Placed Successfully 🎉
      </Text>
      <Text style={styles.thanks}>Thank you for your purchase!</Text>
      <View style={styles.card}>
        <Text style={D.font.title}>Order Details</Text>
        <View style={styles.row}>
          <Text style={styles.label}>Order ID:</Text>
          <UserText selectable style={styles.value}>
            {orderid}
          </UserText>
        </View>
        {modulename ? null : (
          <View style={styles.row}>
            <Text style={styles.label}>Delivery:</Text>
            <Text style={styles.value}>Expected within 2–5 days</Text>
          </View>
        )}
      </View>
      <Button title={onward} onPress={() => goTab(navigation, home)} />
      <Button title="View My Orders" variant="outline" onPress={() => navigation.navigate(orders)} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { justifyContent: 'center', gap: D.space.md, padding: D.space.xl },
  tick: { alignSelf: 'center' },
  title: { ...D.font.title, fontSize: 22, textAlign: 'center' },
  thanks: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  card: {
    gap: D.space.md,
    marginVertical: D.space.lg,
    padding: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.page,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: D.space.md },
  label: { ...D.font.body, color: D.textSecondary },
  value: { ...D.font.name, flexShrink: 1 },
});
