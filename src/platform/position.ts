import { requireOptionalNativeModule } from 'expo';
import * as Location from 'expo-location';
import DeviceInfo from 'react-native-device-info';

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

interface PhonePosition {
  find: (precise: boolean) => Promise<{ coords: Omit<Fix, 'timestamp'>; timestamp: number }>;
}

/** The app's own module. Only Android has it: it asks the phone itself, where expo-location asks Google's services. */
const phonePosition = requireOptionalNativeModule<PhonePosition>('PhonePosition');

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
  async function find() {
    // Without Google's services expo-location would wait for ever.
    if (phonePosition && !(await DeviceInfo.hasGms())) return phonePosition.find(precise);
    const known = { maxAge: maximumAge, requiredAccuracy: precise ? 100 : undefined };
    return (
      (await Location.getLastKnownPositionAsync(known)) ??
      Location.getCurrentPositionAsync({
        // The next lower one is a whole kilometre on an iPhone.
        accuracy: precise ? Location.Accuracy.High : Location.Accuracy.Balanced,
        mayShowUserSettingsDialog: false,
      })
    );
  }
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
