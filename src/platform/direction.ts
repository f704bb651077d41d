import { reloadAppAsync } from 'expo';
import { I18nManager, Platform } from 'react-native';
import { afterWrites } from './database';

const { isRTL } = I18nManager;

/**
 * What names no side begins where the iPhone's own language does. Of a text, and not of a field, React Native turns the named
 * side round with the layout.
 */
const iPhoneStyles: Record<string, object> = {
  RCTText: { textAlign: 'left' },
  RCTSinglelineTextInputView: { textAlign: 'right' },
  RCTMultilineTextInputView: { textAlign: 'right' },
};

/** The side that lines begin on. The phone lays the whole app out by it, and only when the app starts. */
export const direction = {
  isRTL,
  /** For the outermost view. */
  root: {} as { dir?: 'rtl' },
  /** What a sideways scroll view calls the place so far from its left end, when it can move by `range`. */
  scrollX: (fromLeft: number, _range: number) => fromLeft,
  /** What lies under the styles of the phone's own elements, by their names. */
  styles: isRTL && Platform.OS === 'ios' ? iPhoneStyles : {},
  /** Starts the app anew, laid out like this. */
  async restart(rtl: boolean) {
    // Merely allowed, a phone set to Arabic would turn an English app as well.
    I18nManager.allowRTL(rtl);
    I18nManager.forceRTL(rtl);
    await afterWrites(() => reloadAppAsync('The writing direction has changed'));
  },
};
