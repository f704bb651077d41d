import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { keyValue } from './keyValue';

// "Decline" on a ringing, locked phone needs the token, so it is readable from the first unlock on.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

const read = (key: string) => SecureStore.getItemAsync(key, options);
const write = (key: string, value: string) => SecureStore.setItemAsync(key, value, options);

/** An older app kept its secrets with the rest: who updates it stays signed in. Where the keystore fails they stay there. */
async function takeOver(key: string) {
  const value = await keyValue.getItem(key);
  if (value !== null)
    await write(key, value)
      .then(() => keyValue.removeItem(key))
      .catch(() => undefined);
  return value;
}

/** An iPhone's secrets may only be locked. An Android phone that has lost their key never reads them again. */
function lost(error: unknown) {
  if (Platform.OS === 'ios') throw error;
  return null;
}

/** Secrets in the phone's keystore. Some Android phones' fails for good: there they lie with the rest. */
export const keystore = {
  // It may only have been busy.
  get: async (key: string) => (await read(key).catch(() => read(key).catch(lost))) ?? takeOver(key),

  set: (key: string, value: string) =>
    write(key, value).catch(async () => {
      await keyValue.setItem(key, value);
      await SecureStore.deleteItemAsync(key, options);
    }),

  async remove(key: string) {
    await SecureStore.deleteItemAsync(key, options);
    await keyValue.removeItem(key);
  },
};
