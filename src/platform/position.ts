import * as Location from 'expo-location';

export interface Fix {
  latitude: number;
  longitude: number;
  /** Metres. */
  accuracy: number;
  timestamp: number;
}

interface PositionOptions {
  precise: boolean;
  /** Milliseconds. */
  timeout: number;
  /** How old a known position may be, in milliseconds. */
  maximumAge: number;
}

/** The codes of a browser's own position errors. */
export const REFUSED = 1;
const TIMEOUT = 3;

const failure = (message: string, code?: number) => Object.assign(new Error(message), { code });

/** Where the phone is. It never asks for the permission; a failure has the `code` 1 when that is missing. */
export async function readPosition({ precise, timeout, maximumAge }: PositionOptions): Promise<Fix> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(failure('The position took too long', TIMEOUT)), timeout);
  });
  const find = async () =>
    (await Location.getLastKnownPositionAsync({ maxAge: maximumAge, requiredAccuracy: precise ? 100 : undefined })) ??
    Location.getCurrentPositionAsync({
      accuracy: precise ? Location.Accuracy.High : Location.Accuracy.Low,
      mayShowUserSettingsDialog: false,
    });
  const { coords, timestamp } = await Promise.race([find(), late])
    .catch((error) => {
      throw /UNAUTHORIZED|DENIED/.test(error.code) ? failure(error.message, REFUSED) : error;
    })
    .finally(() => clearTimeout(timer));
  return {
    latitude: coords.latitude,
    longitude: coords.longitude,
    accuracy: coords.accuracy ?? 0,
    timestamp: timestamp || Date.now(),
  };
}
