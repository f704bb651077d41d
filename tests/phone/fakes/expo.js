import { controls } from '../android/bridge';
import { life } from '../android/life';
import { expoModule, SharedObject } from '../android/modules';

expoModule('ExponentConstants', {});
expoModule('ExpoAsset', { downloadAsync: async (address) => `file:///${address}` });

/** Who keeps the screen on. In development Expo does, too. */
const awake = new Set();
/** ExpoKeepAwakeManager.kt asks for the app's window first. */
const inWindow = (change) => async (tag) => {
  if (!life.screen) throw new Error('The current activity is no longer available');
  awake[change](tag);
};
expoModule('ExpoKeepAwake', { activate: inWindow('add'), deactivate: inWindow('delete') });
controls.awake = () => [...awake].some((tag) => tag !== 'ExpoKeepAwakeDefaultTag');

// Enough to load, not to fetch: the app's calls go through XMLHttpRequest.
expoModule('ExpoFetchModule', { NativeRequest: SharedObject, NativeResponse: SharedObject });
