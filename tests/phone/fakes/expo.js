import { expoModule, SharedObject, silent } from '../android/modules';

expoModule('ExponentConstants', {});
expoModule('ExpoAsset', { downloadAsync: async (address) => `file:///${address}` });
expoModule('ExpoKeepAwake', silent('activate deactivate'));
// Enough to load, not to fetch: the app's calls go through XMLHttpRequest.
expoModule('ExpoFetchModule', { NativeRequest: SharedObject, NativeResponse: SharedObject });
