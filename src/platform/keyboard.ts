import { Keyboard, Platform } from 'react-native';

const android = Platform.OS === 'android';

/** The keyboard on the screen. */
export const keyboard = {
  /** Hears whether it is up; gives back the function that stops listening. */
  listen(listener: (up: boolean) => void) {
    const shown = Keyboard.addListener(android ? 'keyboardDidShow' : 'keyboardWillShow', () => listener(true));
    const hidden = Keyboard.addListener(android ? 'keyboardDidHide' : 'keyboardWillHide', () => listener(false));
    return () => {
      shown.remove();
      hidden.remove();
    };
  },
};
