import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts kept on the device: the phone's key-value store, or the browser's local storage. */
export const keyValue = AsyncStorage;
