import * as SecureStore from 'expo-secure-store';

// "Decline" on a ringing, locked phone needs the token, so it is readable from the first unlock on.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Secrets in the phone's keystore. */
export const keystore = {
  get: (key: string) => SecureStore.getItemAsync(key, options),
  set: (key: string, value: string) => SecureStore.setItemAsync(key, value, options),
  remove: (key: string) => SecureStore.deleteItemAsync(key, options),
};
