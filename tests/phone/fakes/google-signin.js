import { controls } from '../android/bridge';
import { constants, nativeModule, recorded } from '../android/modules';

let chosen = 'google-token';
let remembered;

/** Whom the user picks when Google asks: the account's token. */
controls.googleAccount = (idToken) => void (chosen = idToken);

nativeModule('RNGoogleSignin', {
  ...constants({}),
  ...recorded('configure playServicesAvailable'),
  // Who signed in last is signed in again without being asked.
  signIn: async () => ({ idToken: (remembered ??= chosen), user: {} }),
  signOut: async () => void (remembered = undefined),
});
