import { settings, stored } from '../android/bridge';
import { expoModule } from '../android/modules';

const keystore = stored('keystore');

/** SecureStoreModule.kt needs it to read and to write, not to delete. */
function needKey() {
  if (settings.without.includes('AndroidKeyStore')) throw new Error('Invalid key blob');
}

expoModule('ExpoSecureStore', {
  async getValueWithKeyAsync(key) {
    const value = keystore.get(key);
    if (value !== null) needKey();
    return value;
  },
  async setValueWithKeyAsync(value, key) {
    needKey();
    keystore.set(key, value);
  },
  deleteValueWithKeyAsync: async (key) => keystore.remove(key),
});
