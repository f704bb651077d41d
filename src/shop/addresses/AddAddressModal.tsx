import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CHECK_CONNECTION } from '#/core/net/errors';
import type { PickedPlace } from '#/core/places';
import { toastFailure } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useWhileOpen } from '#/core/useWhileOpen';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { Field } from '#/ui/form/Field';
import { PlacePicker } from '#/ui/PlacePicker';
import { Sheet } from '#/ui/Sheet';
import { AddressLabels } from '../LabelIcon';
import { addAddress } from '../savedAddresses';

/** The map over the address book, and the sheet that follows it. It closes once the server has the address. */
export function AddAddressModal({ start, onClose }: { start: PickedPlace; onClose: () => void }) {
  const [confirmed, setConfirmed] = useState<PickedPlace>();
  return (
    <View style={StyleSheet.absoluteFill}>
      <PlacePicker
        followsPin
        start={start}
        span={0.015}
        pinTitle={t('You are here')}
        onBack={onClose}
        onConfirm={setConfirmed}
      />
      {confirmed ? (
        <AddAddressModalinfo place={confirmed} onClose={() => setConfirmed(undefined)} onSaved={onClose} />
      ) : null}
    </View>
  );
}

interface DetailsProps {
  place: PickedPlace;
  onClose: () => void;
  onSaved: () => void;
}

function AddAddressModalinfo({ place: { address: location, latitude, longitude }, onClose, onSaved }: DetailsProps) {
  const [name, setName] = useState('Home');
  const [houseNumber, setHouseNumber] = useState('');
  const [mobile, setMobile] = useState('');
  const [instructions, setInstructions] = useState('');
  const finish = useWhileOpen(onSaved);
  const save = useAction(
    () => addAddress({ name, location, houseNumber, mobile, instructions, latitude, longitude }).then(finish),
    (error) =>
      toastFailure(error, 'Please try again.', { title: "Couldn't save this address", unanswered: CHECK_CONNECTION }),
  );
  const footer = (
    <View style={styles.buttons}>
      <Button title="Cancel" variant="plain" onPress={onClose} style={styles.button} />
      <Button title="Save" loading={save.busy} onPress={() => void save.run()} style={styles.button} />
    </View>
  );
  return (
    <Sheet visible title="Add Address" closeOnBackdrop={false} onClose={onClose} footer={footer}>
      <View style={styles.fields}>
        <AddressLabels value={name} onChange={setName} />
        <Field label="Location" placeholder="Enter location" readOnly value={location} />
        <Field
          label="Apartment / House Number"
          placeholder="e.g. 21B, Ground Floor"
          maxLength={200}
          value={houseNumber}
          onChangeText={setHouseNumber}
        />
        <Field
          label="Mobile No"
          placeholder="Mobile No"
          keyboardType="phone-pad"
          autoComplete="tel"
          maxLength={200}
          value={mobile}
          onChangeText={setMobile}
        />
        <Field
          label="Address Specific Instructions (Optional)"
          placeholder="Add instructions for delivery"
          multiline
          maxLength={1000}
          value={instructions}
          onChangeText={setInstructions}
          style={styles.instructions}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  fields: { gap: D.space.md, paddingHorizontal: D.space.lg, paddingTop: D.space.xs },
  instructions: { minHeight: 88, textAlignVertical: 'top' },
  buttons: { flexDirection: 'row', gap: D.space.md, paddingHorizontal: D.space.lg, paddingTop: D.space.md },
  button: { flex: 1 },
});
