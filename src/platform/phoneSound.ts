import { requireOptionalNativeModule } from 'expo';

interface PhoneSound {
  addListener: (event: 'headphonesGone', listener: () => void) => { remove: () => void };
  silenceOthers: (on: boolean) => void;
}

const native = requireOptionalNativeModule<PhoneSound>('PhoneSound');

/** The app's own module. Only Android has it: an iPhone does both by itself. */
export const phoneSound = {
  /** They were unplugged or switched off: what plays on is heard by everybody. Gives back the function that ends it. */
  onHeadphonesGone(listener: () => void) {
    const subscription = native?.addListener('headphonesGone', listener);
    return () => subscription?.remove();
  },
  /** Pauses other apps and the app's own videos, and holds back the sounds of notifications. */
  silenceOthers: (on: boolean) => native?.silenceOthers(on),
};
