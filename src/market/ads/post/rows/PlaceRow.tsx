import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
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
  const [picking, setPicking] = useState(false);
  const close = () => setPicking(false);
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
          <Button compact variant="soft" title="Change" onPress={() => setPicking(true)} />
        </View>
        <MapView still center={place} span={SPAN} marker={place} style={styles.map} />
      </View>
      {picking ? (
        <Overlay onBack={close}>
          <PlacePicker
            start={place}
            span={SPAN}
            country="ae"
            followsPin={!place.address}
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
