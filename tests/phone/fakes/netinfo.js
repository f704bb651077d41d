import { emitter, nativeModule, silent } from '../android/modules';

nativeModule('RNCNetInfo', {
  ...emitter,
  ...silent('configure'),
  getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
});
