import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { logOut } from '#/core/session/logOut';
import { useUser } from '#/core/session/UserProvider';
import { useAppSelector } from '#/core/store';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';

const counts = ['0 Wishlist', '0 Followed Store', '0 Voucher'];

export default function ShoppingProfile({ navigation }: ScreenProps<'ShoppingProfile'>) {
  const { user } = useUser();
  const image = useAppSelector(({ users }) => users.singleUser.user?.image);
  return (
    <ScrollScreen title="Account">
      <View style={styles.card}>
        <Avatar image={typeof image === 'string' ? image : user?.image} size={70} />
        <View style={styles.texts}>
          <UserText numberOfLines={2} style={styles.name}>
            {user?.name}
          </UserText>
          <View style={styles.counts}>
            {counts.map((count) => (
              <Text key={count} style={D.font.meta}>
                {count}
              </Text>
            ))}
          </View>
        </View>
        <Ionicons name="settings-outline" size={22} color={D.textSecondary} />
      </View>
      <View style={styles.orders}>
        <Text accessibilityRole="header" style={D.font.title}>
          My Orders
        </Text>
        <Pressable accessibilityRole="button" onPress={() => navigation.navigate('MyOrder')}>
          <Text style={styles.link}>View all orders</Text>
        </Pressable>
      </View>
      <NavRow title="Delivery Address" icon="location-outline" onPress={() => navigation.navigate('DeliveryAddress')} />
      <NavRow title="Payment Details" icon="card-outline" onPress={() => navigation.navigate('PaymentDetails')} />
      <NavRow title="My Reviews" icon="star-outline" onPress={() => navigation.navigate('MyReviews')} />
      <NavRow title="Logout" icon="log-out-outline" destructive onPress={() => void logOut()} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    margin: D.space.lg,
    padding: D.space.lg,
    borderRadius: D.radius.xl,
    backgroundColor: D.primarySoft,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: D.space.xs },
  name: { ...D.font.title, fontSize: 19 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: D.space.md },
  orders: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: D.space.lg,
    marginBottom: D.space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  link: { ...D.font.action, color: D.primary, paddingVertical: 14 },
});
