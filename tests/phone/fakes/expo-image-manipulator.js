import { record } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

/** Every photo is 4000 by 3000. */
class Context extends SharedObject {
  width = 4000;

  resize({ width }) {
    this.width = width;
    return this;
  }

  renderAsync = async () =>
    Object.assign(new SharedObject(), {
      width: this.width,
      height: this.width * 0.75,
      saveAsync: async (options) => {
        record('saveAsync', options);
        return { uri: 'file:///assets/icon.png', width: this.width, height: this.width * 0.75 };
      },
    });
}

function manipulate(address) {
  if (!address) throw new Error('Not an address');
  return new Context();
}

expoModule('ExpoImageManipulator', { Context, manipulate });
