import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type PickedPlace, placeAt } from '#/core/places';

/** The place under a map's pin. An empty address is looked up, unless `follows` is off. */
export function usePinnedPlace(start?: PickedPlace, follows = true) {
  const [address, setAddress] = useState(start?.address ?? '');
  /** The pin's last place; none once the page has closed. */
  const last = useRef<Promise<PickedPlace>>(undefined);

  function lookUp(place: PickedPlace) {
    const mine = place.address || !follows ? Promise.resolve(place) : placeAt(place);
    last.current = mine;
    void mine.then((found) => last.current === mine && setAddress(found.address));
  }

  const begin = useEffectEvent(() => start && lookUp(start));
  useEffect(() => {
    begin();
    return () => {
      last.current = undefined;
    };
  }, []);

  return {
    address,
    put(place: PickedPlace) {
      setAddress(place.address);
      lookUp(place);
    },
    /** Waits for the address, and for the next one when the map is moved on meanwhile. */
    async settled() {
      for (let awaited = last.current; awaited; awaited = last.current) {
        const place = await awaited;
        if (awaited === last.current) return place;
      }
    },
  };
}
