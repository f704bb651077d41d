import { AppState } from 'react-native';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { text } from '#/core/net/schemas';
import { untilNoCall } from '#/core/notifications/ringingCall';
import { storage } from '#/core/storage';
import { permissions } from '#/platform/permissions';
import { type Fix, readPosition, REFUSED } from '#/platform/position';

/** The last known position, kept under `USER_LOCATION`. */
export interface UserLocation extends Fix {
  /** The same as the label. */
  address: string;
  city: string;
  country: string;
  label: string;
}

interface LocationOptions {
  /** Asks for the permission where it is missing. */
  prompt?: boolean;
  accuracy?: 'precise' | 'city';
  /** Somebody is to come there: whoever has allowed the rough location only is asked for the precise one. */
  exact?: boolean;
}

const coarse = { precise: false, timeout: 6_000, maximumAge: 300_000 };
const coarseAtLast = { precise: false, timeout: 15_000, maximumAge: 10_000 };
const fine = { precise: true, timeout: 15_000, maximumAge: 10_000 };

const Place = v.object({ place: v.object({ city: text, country: text, label: text }) });

/** Whether the app may know where the phone is; asks the user only when `prompt` is on. */
export const requestLocationPermission = (prompt = true, exact = false) =>
  prompt ? permissions.request(exact ? 'preciseLocation' : 'location') : permissions.has('location');

export function isValidLocation(place?: { latitude?: unknown; longitude?: unknown } | null) {
  const within = (degrees: unknown, most: number) => Number.isFinite(degrees) && Math.abs(degrees as number) <= most;
  return within(place?.latitude, 90) && within(place?.longitude, 180);
}

/** The phone's own words are for developers, and in English only. */
const failure = (code: number) =>
  Object.assign(
    new Error(
      code === REFUSED
        ? 'Allow location access in Settings to use your current location.'
        : 'Could not find your location. Check that Location is turned on, then try again.',
    ),
    { code },
  );

/** Where the phone is. Fails with `code` 1 when the user doesn't allow it. */
export async function getCurrentLocation(options: LocationOptions = {}): Promise<Fix> {
  const { prompt = true, accuracy = 'precise', exact = accuracy === 'precise' } = options;
  if (!(await requestLocationPermission(prompt, exact))) throw failure(REFUSED);
  const [first, second] = accuracy === 'city' ? [coarse, fine] : [fine, coarseAtLast];
  const fix = await readPosition(first)
    .catch((error) => (error.code === REFUSED ? Promise.reject(error) : readPosition(second)))
    .catch((error) => Promise.reject(failure(error.code)));
  if (!isValidLocation(fix)) throw new Error('Your location is unavailable. Please try again.');
  return fix;
}

async function namePlace({ latitude, longitude }: Fix) {
  try {
    const { data } = await apiClient.get('/apis/feed/places/reverse', {
      params: { lat: latitude, lng: longitude },
      timeout: 8_000,
    });
    return v.parse(Place, data).place;
  } catch {
    return { city: '', country: '', label: '' };
  }
}

/** Where the phone is, with the place's name as far as the server knows one. Fails as `getCurrentLocation` does. */
export async function getLiveLocation(options: LocationOptions = {}): Promise<UserLocation> {
  const fix = await getCurrentLocation({ accuracy: 'city', ...options });
  const place = await namePlace(fix);
  const location = { ...fix, ...place, address: place.label };
  await storage.set('USER_LOCATION', JSON.stringify(location));
  return location;
}

const REFRESH_AFTER = 300_000;

/**
 * Keeps the stored position fresh: now, which may ask for the permission, and whenever the app comes back. Gives back the
 * function that ends it.
 */
export function keepPositionFresh() {
  let busy = false;
  let refreshed = 0;
  const refresh = (prompt: boolean) => {
    if (busy || Math.abs(Date.now() - refreshed) < REFRESH_AFTER) return;
    busy = true;
    untilNoCall()
      .then(() => getLiveLocation({ prompt }))
      .then(
        () => {
          refreshed = Date.now();
        },
        () => undefined,
      )
      .finally(() => {
        busy = false;
      });
  };
  refresh(true);
  const appState = AppState.addEventListener('change', (state) => state === 'active' && refresh(false));
  return () => appState.remove();
}
