import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { keyValue } from './keyValue';

// "Decline" on a ringing, locked phone needs the token, so it is readable from the first unlock on.
const usual = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
/** Some Android phones lose the key to their secrets for good. Under another name they make a new one. */
const spare = { ...usual, keychainService: 'spare' };

/** For so long, at most, Android's keystore asks to be left alone when it is busy. */
const BUSY = 100;
const pause = () => new Promise((resolve) => setTimeout(resolve, BUSY));

/** In one place only: an older value in the other would count again once this one can't be read. */
async function put(key: string, value: string, place: SecureStore.SecureStoreOptions, other: typeof place) {
  await SecureStore.setItemAsync(key, value, place);
  await SecureStore.deleteItemAsync(key, other);
}

/** An older app kept its secrets with the rest: who updates it stays signed in. */
async function takeOver(key: string) {
  const value = await keyValue.getItem(key);
  if (value === null) return null;
  await keystore.set(key, value);
  await keyValue.removeItem(key);
  return value;
}

/** An iPhone's secrets may only be locked. */
function lost(error: unknown) {
  if (Platform.OS === 'ios') throw error;
  return null;
}

/** Secrets in the phone's keystore. */
export const keystore = {
  async get(key: string) {
    const read = () => SecureStore.getItemAsync(key, usual);
    // Whoever is taken for signed out loses the session for good.
    const value = await read()
      .catch(() => pause().then(read))
      .catch(lost);
    return value ?? (await SecureStore.getItemAsync(key, spare).catch(lost)) ?? takeOver(key);
  },

  set: (key: string, value: string) =>
    put(key, value, usual, spare).catch((error) => {
      lost(error);
      return put(key, value, spare, usual);
    }),

  async remove(key: string) {
    await SecureStore.deleteItemAsync(key, usual);
    await SecureStore.deleteItemAsync(key, spare);
  },
};
