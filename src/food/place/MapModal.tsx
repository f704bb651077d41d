/*
 * Lets the user choose a place by moving a map under a pin, and reports it with its address. When
 * the map settles, the new point goes to `usePinnedPlace`, whose address the footer shows. Confirm
 * waits for `settled` before it reports the place.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { PickedPlace } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import type { Point } from '#/platform/MapView';
import { Cover } from '#/ui/Cover';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { PinMap } from '#/ui/PinMap';
import { Screen } from '#/ui/Screen';
import { usePinnedPlace } from '#/ui/usePinnedPlace';
import { foodForm, PINK } from '../FoodColors';

/**
 * Merely centres the map when there is no start; it doesn't count as a choice.
 */
const DEFAULT_PLACE = { latitude: 25.276987, longitude: 55.296249 };

interface MapModalProps {
  start?: PickedPlace;
  /**
   * Called only when confirming yields a place. The modal doesn't close itself afterwards; that is
   * left to the parent.
   */
  onLocationSelected: (place: PickedPlace) => void;
  onClose: () => void;
}

/** Without a start nothing is chosen until the map has been moved. */
export function MapModal({ start, onLocationSelected, onClose }: MapModalProps) {
  const { address, put, settled } = usePinnedPlace(start);
  // Enables Confirm, and tells the two hints apart: with no address yet, the footer says "Select
  // your address" before a choice and "Fetching address..." after it.
  const [chosen, setChosen] = useState(!!start);

  // The address is emptied along with the move, as the old one belongs to another point and would
  // otherwise stand beside the new pin.
  function settle(point: Point) {
    setChosen(true);
    put({ ...point, address: '' });
  }

  // Confirm may be pressed while the address is still being fetched, hence the wait. If no place
  // comes of it, nothing is reported and the map stays open.
  const confirm = useAction(async () => {
    const place = await settled();
    if (place) onLocationSelected(place);
  });

  // An address found is marked as not to be translated, while the hints shown in its stead may be.
  const footer = (
    <View style={styles.footer}>
      <View style={styles.address}>
        <Ionicons name="location" size={22} color={PINK} />
        <Text notranslate={!!address} numberOfLines={2} style={styles.text}>
          {address || (chosen ? 'Fetching address...' : 'Select your address')}
        </Text>
      </View>
      <Button
        title="Confirm"
        colors={foodForm}
        disabled={!chosen}
        loading={confirm.busy}
        onPress={() => void confirm.run()}
      />
    </View>
  );
  return (
    <Cover label="Delivery Location" onClose={onClose}>
      <Screen width="100%" footer={footer}>
        <View style={styles.map}>
          <PinMap center={start ?? DEFAULT_PLACE} span={0.01} onSettle={settle} />
          <IconButton icon="close" label="Close" disc={44} fill={D.surface} style={styles.close} onPress={onClose} />
        </View>
      </Screen>
    </Cover>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  close: { position: 'absolute', top: 12, start: 12, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)' },
  footer: { gap: D.space.md, padding: D.space.lg },
  // Always two lines high: the map must not change its size under the finger.
  address: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 42 },
  text: { ...D.font.name, flex: 1 },
});
