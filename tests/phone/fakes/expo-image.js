import { expoModule, SharedObject } from '../android/modules';

expoModule('ExpoImage', { Image: SharedObject, prefetch: async () => true });
