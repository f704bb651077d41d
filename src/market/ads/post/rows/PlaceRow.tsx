import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PickedPlace } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { MapView } from '#/ui/MapView';
import { Overlay } from '#/ui/Overlay';
import { PlacePicker } from '#/ui/PlacePicker';
import { UserText } from '#/ui/UserText';
import type { EntriesState } from '../entries';
import { usePlace } from '../usePlace';
import { Question } from './Question';

const SPAN = 0.01;

export function PlaceRow({ form }: { form: EntriesState }) {
  const { place, choose } = usePlace(form);
  // As it was when the map was opened: the phone's own address may come while the user moves the pin.
  const [start, setStart] = useState<PickedPlace>();
  const close = () => setStart(undefined);
  return (
    <Question heading="Location">
      <View style={styles.card}>
        <View style={styles.line}>
          <Ionicons name="location-outline" size={22} color={D.textSecondary} />
          {place.address ? (
            <UserText numberOfLines={1} style={styles.address}>
              {place.address}
            </UserText>
          ) : (
            <Text style={[styles.address, styles.none]}>Enter Location</Text>
          )}
          <Button compact variant="soft" title="Change" onPress={() => setStart(place)} />
        </View>
        <MapView still center={place} span={SPAN} marker={place} style={styles.map} />
      </View>
      {start ? (
        <Overlay onBack={close}>
          <PlacePicker
            start={start}
            span={SPAN}
            country="ae"
            followsPin={!start.address}
            onBack={close}
            onConfirm={(picked) => {
              choose(picked);
              close();
            }}
          />
        </Overlay>
      ) : null}
    </Question>
  );
}

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: D.divider, borderRadius: D.radius.lg, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: D.space.sm, padding: D.space.md },
  address: { ...D.font.body, flex: 1 },
  none: { color: D.textSecondary },
  map: { height: 180 },
});
