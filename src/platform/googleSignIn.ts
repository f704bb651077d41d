import { TurboModuleRegistry } from 'react-native';

export interface GoogleAnswer {
  /** Proves to the server who the user is at Google; missing when Google gave none. */
  idToken?: string | null;
  failure?: 'cancelled' | 'outdated services' | 'in progress' | 'not in this build';
}

/** Lets the user choose a Google account. Whatever else goes wrong rejects. */
export async function googleSignIn(webClientId: string): Promise<GoogleAnswer> {
  // Without its native half the package throws while it loads, and on a phone that is a fatal error, not a rejection.
  if (!TurboModuleRegistry.get('RNGoogleSignin')) return { failure: 'not in this build' };
  const { GoogleSignin, isErrorWithCode, statusCodes } = await import('@react-native-google-signin/google-signin');
  try {
    GoogleSignin.configure({ webClientId });
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Google signs in whoever did so last, without a question, until it is told to forget them.
    await GoogleSignin.signOut().catch(() => undefined);
    const { type, data } = await GoogleSignin.signIn();
    return type === 'success' ? { idToken: data.idToken } : { failure: 'cancelled' };
  } catch (error) {
    const code = isErrorWithCode(error) ? error.code : undefined;
    if (code === statusCodes.SIGN_IN_CANCELLED) return { failure: 'cancelled' };
    if (code === statusCodes.PLAY_SERVICES_NOT_AVAILABLE) return { failure: 'outdated services' };
    if (code === statusCodes.IN_PROGRESS) return { failure: 'in progress' };
    throw error;
  }
}
