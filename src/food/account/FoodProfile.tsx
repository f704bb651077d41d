import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import * as v from 'valibot';
import type { ScreenProps } from '#/core/navigation/route';
import { group, maybeNumber, maybeText } from '#/core/net/schemas';
import { useUser } from '#/core/session/UserProvider';
import { getSingleUser } from '#/core/session/users';
import { useAppDispatch, useAppSelector } from '#/core/store';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { PINK } from '../FoodColors';

const Profile = group({ _id: maybeText, image: maybeText, followersCount: maybeNumber, followingCount: maybeNumber });

const ROWS = [
  ['Vouchers', 'ticket-outline'],
  ['Delivery Address', 'location-outline', 'DeliveryAddress'],
  ['Payment Details', 'card-outline', 'PaymentDetails'],
  ['My Reviews', 'star-outline', 'MyReviews'],
  ['Help Center', 'help-circle-outline', 'HelpCenter'],
  ['Plendi food for business', 'storefront-outline', 'OpenBussiness'],
] as const;

export default function FoodProfile({ navigation }: ScreenProps<'FoodProfile'>) {
  const { user } = useUser();
  const dispatch = useAppDispatch();
  const loaded = v.parse(
    Profile,
    useAppSelector(({ users }) => users.singleUser.user),
  );
  // The store holds whoever was loaded last.
  const profile = loaded._id === user?._id ? loaded : undefined;
  const userId = user?._id;
  useEffect(() => {
    if (userId) void dispatch(getSingleUser(userId));
  }, [dispatch, userId]);

  return (
    <ScrollScreen>
      <View style={styles.row}>
        <IconButton icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
        <Avatar image={profile?.image ?? user?.image} size={D.avatar.lg} />
        <View style={styles.grow}>
          <UserText numberOfLines={2} style={D.font.title}>
            {user?.name}
          </UserText>
          {profile ? (
            <View style={styles.counts}>
              <Text style={D.font.meta}>
                {profile.followersCount === 1 ? '1 follower' : `${profile.followersCount ?? 0} followers`}
              </Text>
              <Text style={D.font.meta}>{`${profile.followingCount ?? 0} following`}</Text>
            </View>
          ) : null}
        </View>
      </View>
      <View style={[styles.row, styles.orders]}>
        <Text accessibilityRole="header" style={[D.font.title, styles.grow]}>
          My Orders
        </Text>
        <Pressable accessibilityRole="button" onPress={() => navigation.navigate('MyOrderfood')}>
          <Text style={styles.link}>View all orders</Text>
        </Pressable>
      </View>
      {ROWS.map(([title, icon, route]) => (
        <NavRow key={title} title={title} icon={icon} onPress={route && (() => navigation.navigate(route))} />
      ))}
      <Button title="Logout" variant="danger" style={styles.logout} />
      <UserText style={styles.version}>v0.0.1</UserText>
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, padding: D.space.lg },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: D.space.md },
  orders: { paddingVertical: D.space.xs, marginBottom: D.space.sm, backgroundColor: D.page },
  link: { ...D.font.action, color: PINK, paddingVertical: D.space.md },
  logout: { margin: D.space.lg },
  version: { ...D.font.tiny, textAlign: 'center', paddingBottom: D.space.lg },
});
