import { emitter, nativeModule, recorded } from '../android/modules';

const AVAILABLE = 2;

nativeModule('RNBackgroundFetch', { ...emitter, ...recorded('finish'), configure: async () => AVAILABLE });
