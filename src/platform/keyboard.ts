import { Keyboard, type KeyboardEvent, Platform } from 'react-native';

const android = Platform.OS === 'android';

/** Where the keyboard comes to rest, as far as the phone tells. */
export interface KeyboardPlace {
  /** Its upper edge, from the top of the screen. */
  screenY?: number;
  height?: number;
}

/** The keyboard on the screen. */
export const keyboard = {
  /** Hears where it is while it is up, and nothing when it has gone; gives back the function that stops listening. */
  listen(listener: (place?: KeyboardPlace) => void) {
    const hear = (event: KeyboardEvent, place?: KeyboardPlace) => {
      // What makes room for it moves along with it.
      Keyboard.scheduleLayoutAnimation(event);
      listener(place);
    };
    const shown = Keyboard.addListener(android ? 'keyboardDidShow' : 'keyboardWillShow', (event) =>
      hear(event, event.endCoordinates ?? {}),
    );
    const hidden = Keyboard.addListener(android ? 'keyboardDidHide' : 'keyboardWillHide', (event) => hear(event));
    return () => {
      shown.remove();
      hidden.remove();
    };
  },
};
