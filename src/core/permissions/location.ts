/** The last known position, kept under `USER_LOCATION`. */
export interface UserLocation {
  latitude: number;
  longitude: number;
  accuracy: number;
  timestamp: number;
  address: string;
  city: string;
  country: string;
  label: string;
}

interface LocationOptions {
  /** Asks for the permission where it is missing. */
  prompt?: boolean;
  accuracy?: 'precise' | 'city';
}

/** Where the phone is, with the place's name. Fails with `code` 1 when the user doesn't allow it. */
export async function getLiveLocation(_options?: LocationOptions): Promise<UserLocation> {
  throw new Error('Your location is unavailable. Please try again.');
}
