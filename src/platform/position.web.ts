import type { readPosition as phone } from './position';

export const REFUSED = 1;

export const readPosition: typeof phone = ({ precise, timeout, maximumAge }) =>
  new Promise((found, failed) => {
    if (!navigator.geolocation) return failed(new Error('This browser has no position'));
    navigator.geolocation.getCurrentPosition(
      ({ coords, timestamp }) =>
        found({
          latitude: coords.latitude,
          longitude: coords.longitude,
          accuracy: coords.accuracy,
          timestamp: timestamp || Date.now(),
        }),
      failed,
      { enableHighAccuracy: precise, timeout, maximumAge },
    );
  });
