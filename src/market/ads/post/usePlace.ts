import { useEffect, useEffectEvent, useState } from 'react';
import { addressesAt, type PickedPlace } from '#/core/places';
import { alert } from '#/core/tell';
import type { Point } from '#/platform/MapView';
import { permissions } from '#/platform/permissions';
import { readPosition } from '#/platform/position';
import type { EntriesState } from './entries';

const DUBAI = { latitude: 25.2048, longitude: 55.2708 };

const explain = () =>
  new Promise<boolean>((goOn) =>
    alert('Location Permission', 'App needs access to your location', [
      { text: 'Ask Me Later', onPress: () => goOn(false) },
      { text: 'Cancel', style: 'cancel', onPress: () => goOn(false) },
      { text: 'OK', onPress: () => goOn(true) },
    ]),
  );

async function locate(onPoint: (point: Point) => void, onAddress: (address: string) => void) {
  if (!(await permissions.request('preciseLocation', explain))) return;
  const fix = await readPosition({ precise: false, timeout: 20_000, maximumAge: 10_000 });
  onPoint(fix);
  // Whoever allows the rough location only is kilometres from there.
  if (fix.accuracy > 1000) return;
  // The first is the very house, which not every seller wants to publish.
  const [, street] = await addressesAt(fix);
  if (street) onAddress(street);
}

/** Where the ad is: what was chosen or stored, else where the phone is. */
export function usePlace({ entries: { location, point }, change }: EntriesState) {
  const [here, setHere] = useState<Point>();
  const takeAddress = useEffectEvent((address: string) => {
    if (!location) change({ location: address });
  });
  useEffect(() => void locate(setHere, (address) => takeAddress(address)).catch(() => undefined), []);

  const { latitude, longitude } = point ?? here ?? DUBAI;
  return {
    place: { latitude, longitude, address: location },
    choose: ({ address, ...picked }: PickedPlace) => change({ location: address, point: picked }),
  };
}
