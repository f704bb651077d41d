import { reloadAppAsync } from 'expo';
import { I18nManager } from 'react-native';

/** The side that lines begin on. The phone lays the whole app out by it, and only when the app starts. */
export const direction = {
  isRTL: I18nManager.isRTL,
  /** For the outermost view. */
  root: {} as { dir?: 'rtl' },
  /** What a sideways scroll view calls the place so far from its left end, when it can move by `range`. */
  scrollX: (fromLeft: number, _range: number) => fromLeft,
  /** Starts the app anew, laid out like this. */
  async restart(rtl: boolean) {
    // Merely allowed, a phone set to Arabic would turn an English app as well.
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
    await reloadAppAsync('The writing direction has changed');
  },
};
