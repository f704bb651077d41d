import { display, emit } from './bridge';

export const keyboard = {
  /** The tag of the field that it is up for. */
  field: undefined,

  show(field) {
    keyboard.field = field;
    announce('keyboardDidShow', 300);
  },

  hide() {
    keyboard.field = undefined;
    announce('keyboardDidHide', 0);
  },
};

const announce = (event, height) =>
  emit(event, {
    duration: 0,
    endCoordinates: { screenX: 0, screenY: display.height - height, width: display.width, height },
  });
