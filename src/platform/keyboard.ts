import { Dimensions, Keyboard, type KeyboardEvent, type KeyboardMetrics, Platform } from 'react-native';

const android = Platform.OS === 'android';

/** Where the keyboard comes to rest. */
export interface KeyboardPlace {
  /** How far it reaches into the app's window, which may be only a part of the screen. */
  height: number;
  /** Whether that counts in the phone's own controls at the window's bottom edge, which it covers too. */
  withControls: boolean;
}

function placeOf({ screenY, height = 0 }: Partial<KeyboardMetrics> = {}): KeyboardPlace {
  // Android gives its edge on the screen, where nothing tells the place of the window.
  if (android) return { height, withControls: false };
  // An iPhone that fades its keyboard gives no edge, but 0.
  return { height: screenY ? Dimensions.get('window').height - screenY : height, withControls: true };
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
      hear(event, placeOf(event.endCoordinates)),
    );
    const hidden = Keyboard.addListener(android ? 'keyboardDidHide' : 'keyboardWillHide', (event) => hear(event));
    return () => {
      shown.remove();
      hidden.remove();
    };
  },
};
