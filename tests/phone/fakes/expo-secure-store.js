import { stored } from '../android/bridge';
import { expoModule } from '../android/modules';

const keystore = stored('keystore');

expoModule('ExpoSecureStore', {
  getValueWithKeyAsync: async (key) => keystore.get(key),
  setValueWithKeyAsync: async (value, key) => keystore.set(key, value),
  deleteValueWithKeyAsync: async (key) => keystore.remove(key),
});
