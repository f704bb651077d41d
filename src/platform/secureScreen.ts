import { requireOptionalNativeModule } from 'expo';

interface SecureScreen {
  /** Keeps the screen out of screenshots and recordings. */
  enable: () => void;
  disable: () => void;
  /** Shows the app above the lock screen, and wakes the phone for it. */
  showOverLock: (on: boolean) => void;
  /** Turns the screen off whenever something is close to it: a cheek would press what is there. */
  sleepAtEar: (on: boolean) => void;
}

const native = requireOptionalNativeModule<Partial<SecureScreen>>('SecureScreen');

/** The app's own module; where it is missing nothing happens. */
export const secureScreen: SecureScreen = {
  enable: () => native?.enable?.(),
  disable: () => native?.disable?.(),
  showOverLock: (on) => native?.showOverLock?.(on),
  sleepAtEar: (on) => native?.sleepAtEar?.(on),
};
