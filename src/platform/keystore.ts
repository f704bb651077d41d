import * as SecureStore from 'expo-secure-store';
import { keyValue } from './keyValue';

// "Decline" on a ringing, locked phone needs the token, so it is readable from the first unlock on.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** An older app kept its secrets with the rest: who updates it stays signed in. */
async function takeOver(key: string) {
  const value = await keyValue.getItem(key);
  if (value === null) return null;
  await keystore.set(key, value);
  await keyValue.removeItem(key);
  return value;
}

/** Secrets in the phone's keystore. */
export const keystore = {
  get: async (key: string) => (await SecureStore.getItemAsync(key, options)) ?? takeOver(key),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value, options),
  remove: (key: string) => SecureStore.deleteItemAsync(key, options),
};
