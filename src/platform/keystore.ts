import * as SecureStore from 'expo-secure-store';
import { Platform } from 'react-native';
import { keyValue } from './keyValue';

// "Decline" on a ringing, locked phone needs the token, so it is readable from the first unlock on.
const usual = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
/** Some Android phones lose the key to their secrets for good. Under another name they make a new one. */
const spare = { ...usual, keychainService: 'spare' };

/** For so long, at most, Android's keystore asks to be left alone whenever it is busy. */
const BUSY = 100;
const MOST_TRIES = 10;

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
function throwIfLocked(error: unknown) {
  if (Platform.OS === 'ios') throw error;
}

/** None only where several tries have failed: whoever is taken for signed out loses the session for good. */
async function read(key: string, place: SecureStore.SecureStoreOptions) {
  for (let tries = 0; tries < MOST_TRIES; tries += 1) {
    try {
      return await SecureStore.getItemAsync(key, place);
    } catch (error) {
      throwIfLocked(error);
      await new Promise((resolve) => setTimeout(resolve, BUSY));
    }
  }
  return null;
}

/** Secrets in the phone's keystore. */
export const keystore = {
  get: async (key: string) => (await read(key, usual)) ?? (await read(key, spare)) ?? takeOver(key),

  set: (key: string, value: string) =>
    put(key, value, usual, spare).catch((error) => {
      throwIfLocked(error);
      return put(key, value, spare, usual);
    }),

  async remove(key: string) {
    await SecureStore.deleteItemAsync(key, usual);
    await SecureStore.deleteItemAsync(key, spare);
  },
};
