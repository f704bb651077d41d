import { settings, stored } from '../android/bridge';
import { expoModule } from '../android/modules';

const keystore = stored('keystore');

const nameOf = (key, { keychainService = '' } = {}) => `${keychainService}${key}`;

let busyUntil;

/** SecureStoreModule.kt needs it to read and to write, not to delete. Another service has a key of its own. */
function needKey({ keychainService } = {}) {
  if (settings.without.includes('free AndroidKeyStore')) {
    busyUntil ??= Date.now() + 400;
    if (Date.now() < busyUntil) throw new Error('The keystore backend has no operation slots available. Retry later.');
  }
  if (!keychainService && settings.without.includes('AndroidKeyStore')) throw new Error('Invalid key blob');
}

expoModule('ExpoSecureStore', {
  async getValueWithKeyAsync(key, options) {
    const value = keystore.get(nameOf(key, options));
    if (value !== null) needKey(options);
    return value;
  },
  async setValueWithKeyAsync(value, key, options) {
    needKey(options);
    keystore.set(nameOf(key, options), value);
  },
  deleteValueWithKeyAsync: async (key, options) => keystore.remove(nameOf(key, options)),
});
