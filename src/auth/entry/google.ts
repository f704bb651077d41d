import { GOOGLE_WEB_CLIENT_ID } from '#/core/config';
import { googleSignIn } from '#/platform/googleSignIn';

const webClientId = GOOGLE_WEB_CLIENT_ID.trim();

export const googleSignInEnabled = webClientId !== '';

export const GOOGLE_FAILED = 'Could not sign in with Google. Please try again.';

const failures = {
  cancelled: 'Google sign-in was cancelled. You can try again when ready.',
  'outdated services': 'Please install or update Google Play services, then try again.',
  'in progress': 'Google sign-in is already in progress. Please wait.',
  'not in this build': 'Google sign-in is unavailable in this app version. Please use your email or mobile number.',
};

/** Asks Google who the user is: a token for the server, or what to tell the user in its place. */
export async function googleToken(): Promise<{ idToken?: string; failure?: string }> {
  try {
    const { idToken, failure } = await googleSignIn(webClientId);
    if (failure) return { failure: failures[failure] };
    return idToken ? { idToken } : { failure: 'Google did not return a sign-in token. Please try again.' };
  } catch (error) {
    return { failure: (error instanceof Error && error.message) || GOOGLE_FAILED };
  }
}
