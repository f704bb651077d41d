import { device } from './device';
import type { googleSignIn as phone } from './googleSignIn';

/** Google's window belongs to the phone. Here the local server says what the user does in it. */
export const googleSignIn: typeof phone = async () => {
  const answer = await fetch(`${globalThis.plendiSettings?.LOCAL_SERVER}/test/google?device=${await device.id()}`);
  const { outcome, idToken } = (await answer.json()) as { outcome: string; idToken?: string };
  return outcome === 'cancelled' ? { failure: 'cancelled' } : { idToken: idToken ?? 'refused' };
};
