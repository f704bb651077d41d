import { controls } from '../android/bridge';
import { expoModule, SharedObject } from '../android/modules';

expoModule('ExponentConstants', {});
expoModule('ExpoAsset', { downloadAsync: async (address) => `file:///${address}` });

/** Who keeps the screen on. In development Expo does, too. */
const awake = new Set();
expoModule('ExpoKeepAwake', {
  activate: async (tag) => void awake.add(tag),
  deactivate: async (tag) => void awake.delete(tag),
});
controls.awake = () => [...awake].some((tag) => tag !== 'ExpoKeepAwakeDefaultTag');

// Enough to load, not to fetch: the app's calls go through XMLHttpRequest.
expoModule('ExpoFetchModule', { NativeRequest: SharedObject, NativeResponse: SharedObject });
