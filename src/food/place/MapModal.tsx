import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { addressesAt } from '#/core/places';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import type { Point } from '#/platform/MapView';
import { Cover } from '#/ui/Cover';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { PinMap } from '#/ui/PinMap';
import type { PickedPlace } from '#/ui/PlacePicker';
import { Screen } from '#/ui/Screen';
import { foodForm, PINK } from '../FoodColors';

const DEFAULT_PLACE = { latitude: 25.276987, longitude: 55.296249, address: '' };

/** Never fails: where no address is found, the coordinates stand for it. */
async function named({ latitude, longitude }: Point): Promise<PickedPlace> {
  const [found] = await addressesAt({ latitude, longitude }).catch(() => []);
  return { latitude, longitude, address: found ?? `${latitude.toFixed(6)}, ${longitude.toFixed(6)}` };
}

interface MapModalProps {
  start?: PickedPlace;
  onLocationSelected: (place: PickedPlace) => void;
  onClose: () => void;
}

export function MapModal({ start = DEFAULT_PLACE, onLocationSelected, onClose }: MapModalProps) {
  const [address, setAddress] = useState(start.address);
  /** Of the pin's last place; none once the page has closed. */
  const lookup = useRef<Promise<PickedPlace>>(undefined);

  function settle(point: Point) {
    const mine = named(point);
    lookup.current = mine;
    setAddress('');
    void mine.then((place) => lookup.current === mine && setAddress(place.address));
  }

  const begin = useEffectEvent(() => {
    const first = start.address ? Promise.resolve(start) : named(start);
    lookup.current = first;
    void first.then((place) => lookup.current === first && setAddress(place.address));
  });
  useEffect(() => {
    begin();
    return () => {
      lookup.current = undefined;
    };
  }, []);

  const confirm = useAction(async () => {
    // The map may be moved on while an address is waited for.
    for (let awaited = lookup.current; awaited; awaited = lookup.current) {
      const place = await awaited;
      if (awaited === lookup.current) return onLocationSelected(place);
    }
  });

  const footer = (
    <View style={styles.footer}>
      <View style={styles.address}>
        <Ionicons name="location" size={22} color={PINK} />
        <Text notranslate={!!address} numberOfLines={2} style={styles.text}>
          {address || 'Fetching address...'}
        </Text>
      </View>
      <Button title="Confirm" colors={foodForm} loading={confirm.busy} onPress={() => void confirm.run()} />
    </View>
  );
  return (
    <Cover label="Delivery Location" onClose={onClose}>
      <Screen width="100%" footer={footer}>
        <View style={styles.map}>
          <PinMap center={start} span={0.01} onSettle={settle} />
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
