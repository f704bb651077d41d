import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { logFailure } from '#/core/net/errors';
import { getLiveLocation } from '#/core/permissions/location';
import type { PickedPlace } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { BottomBar } from '../BottomBar';
import { labelText } from '../LabelIcon';
import { deleteAddress, type SavedAddress, useSavedAddresses } from '../savedAddresses';
import { AddAddressModal } from './AddAddressModal';

const DUBAI: PickedPlace = { latitude: 25.2048, longitude: 55.2708, address: '' };

export default function DeliveryAddress() {
  const [here, setHere] = useState(DUBAI);
  // Where the map was opened: a position that comes later doesn't pull it from under the user's finger.
  const [start, setStart] = useState<PickedPlace>();
  const inView = useIsFocused() && !start;
  const addresses = useSavedAddresses(inView);
  useEffect(() => {
    if (inView) getLiveLocation({ exact: true }).then(setHere, () => undefined);
  }, [inView]);

  const remove = ({ _id }: SavedAddress) =>
    deleteAddress(_id).then(addresses.reload, (error) => logFailure('Failed to delete the address', error));

  return (
    <ScrollScreen
      title="Delivery address"
      contentStyle={styles.content}
      cover={start && <AddAddressModal start={start} onClose={() => setStart(undefined)} />}
      footer={
        <BottomBar>
          <Button title="Add New Address" icon="add" onPress={() => setStart(here)} style={styles.add} />
        </BottomBar>
      }
    >
      <Loaded from={addresses}>
        {(rows) =>
          rows.length ? (
            rows.map((address) => (
              <AddressCard key={address._id} address={address} onDelete={() => void remove(address)} />
            ))
          ) : (
            <EmptyState icon="location-outline" title="No Delivery Address" />
          )
        }
      </Loaded>
    </ScrollScreen>
  );
}

function AddressCard({ address, onDelete }: { address: SavedAddress; onDelete: () => void }) {
  // It goes only when the server has answered. Who has pressed again by then doesn't mean the next one.
  useEffect(() => giveWay, []);
  const name = labelText(address.name);
  const lines = [
    ['Location: ', address.location],
    ['House Number: ', address.houseNumber],
    ['Type: ', name],
    ['Mobile: ', leftToRight(address.mobile)],
    ['Delivery Instructions: ', address.instructions],
  ];
  return (
    <View role="listitem" style={styles.card}>
      <View style={styles.head}>
        <UserText style={D.font.title}>{name}</UserText>
        <IconButton icon="trash-outline" label="Delete" size={20} color={D.danger} onPress={takesPlace(onDelete)} />
      </View>
      {lines.map(([label, value]) => (
        <Text key={label} style={styles.label}>
          {label}
          <UserText style={styles.value}>{value}</UserText>
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.md, padding: D.space.lg },
  add: { flex: 1 },
  card: { gap: D.space.xs, padding: D.space.lg, borderWidth: 1, borderColor: D.divider, borderRadius: D.radius.lg },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: D.space.xs },
  label: { fontSize: 14, lineHeight: 20, color: D.textSecondary },
  value: { color: D.text },
});
