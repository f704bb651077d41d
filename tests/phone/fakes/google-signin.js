import { constants, nativeModule, recorded } from '../android/modules';

nativeModule('RNGoogleSignin', {
  ...constants({}),
  ...recorded('configure playServicesAvailable'),
  signIn: async () => ({ idToken: 'google-token', user: {} }),
});
