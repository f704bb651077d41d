import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CHECK_CONNECTION } from '#/core/net/errors';
import type { PickedPlace } from '#/core/places';
import { toastFailure } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useWhileOpen } from '#/core/useWhileOpen';
import { BottomBar } from '#/shop/BottomBar';
import { AddressLabels } from '#/shop/LabelIcon';
import { addAddress } from '#/shop/savedAddresses';
import { Cover } from '#/ui/Cover';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { IconButton } from '#/ui/IconButton';
import { MapView } from '#/ui/MapView';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { foodForm, PINK } from '../FoodColors';

/** The details of a confirmed place, which go into the address book. */
export function MapModalChild({ place, onClose }: { place: PickedPlace; onClose: () => void }) {
  const [apartment, setApartment] = useState('');
  const [note, setNote] = useState('');
  const [label, setLabel] = useState('Home');
  const { latitude, longitude, address } = place;
  const close = useWhileOpen(onClose);

  const save = useAction(
    async () => {
      await addAddress({
        type: label,
        location: address,
        houseNumber: apartment,
        name: label,
        mobile: '',
        instructions: note,
        latitude,
        longitude,
        modulename: 'food',
      });
      close();
    },
    (error) => toastFailure(error, 'Something went wrong', { title: 'Error', unanswered: CHECK_CONNECTION }),
  );

  const footer = (
    <BottomBar>
      <Button
        title="Save and continue"
        colors={foodForm}
        loading={save.busy}
        style={styles.grow}
        onPress={() => void save.run()}
      />
    </BottomBar>
  );
  return (
    <Cover label="Delivery details" onClose={onClose}>
      <ScrollScreen footer={footer}>
        <MapView still center={place} marker={place} span={0.01} style={styles.map} />
        <View style={styles.sheet}>
          <Text accessibilityRole="header" style={styles.title}>
            Delivery details
          </Text>
          <View style={styles.address}>
            <Ionicons name="location-outline" size={22} color={PINK} />
            <UserText style={[D.font.name, styles.grow]}>{address}</UserText>
            <IconButton icon="pencil" label="Edit" size={18} color={D.textSecondary} />
          </View>
          <Field
            label="Apartment name"
            colors={foodForm}
            maxLength={200}
            value={apartment}
            onChangeText={setApartment}
          />
          <View>
            <Text style={D.font.name}>Delivery Instructions</Text>
            <Text style={D.font.meta}>Give us more information about your address.</Text>
          </View>
          <Field
            label="Note to rider - e.g. landmark"
            multiline
            colors={foodForm}
            maxLength={1000}
            value={note}
            onChangeText={setNote}
          />
          <Text style={D.font.name}>Add a label</Text>
          <AddressLabels value={label} onChange={setLabel} />
        </View>
      </ScrollScreen>
    </Cover>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  map: { flexGrow: 1, minHeight: 200 },
  sheet: {
    gap: D.space.md,
    marginTop: -D.radius.xl,
    padding: D.space.lg,
    borderTopStartRadius: D.radius.xl,
    borderTopEndRadius: D.radius.xl,
    backgroundColor: D.surface,
  },
  title: { ...D.font.title, fontSize: 20 },
  address: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
});
