import { navigationRef, resetToAuth } from '#/core/navigation/navigationRef';
import { SIGN_IN_ROUTES } from '#/core/navigation/home';
import { logFailure } from '#/core/net/errors';
import { payments } from '#/core/payments';
import { dropLeftToken, unregisterPushToken } from '#/core/push/unregisterPushToken';
import { storage } from '#/core/storage';
import { notifySessionChanged } from './interactions';

const WITHDRAWAL_TIME = 3000;

let running: Promise<void> | undefined;

/** The withdrawal needs the session's token, so it goes first; a silent server must not hold the user back. */
async function withdrawPushToken() {
  const calling = new AbortController();
  const timer = setTimeout(() => calling.abort(), WITHDRAWAL_TIME);
  await unregisterPushToken(calling.signal);
  clearTimeout(timer);
}

/** What the phone's keystore can't read any more must not keep the user signed in. */
const read = (key: string) => storage.get(key).catch(() => null);

async function end() {
  const refreshToken = await read('refreshToken');
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  const stored = refreshToken ?? (await read('token')) ?? (await read('userdata'));
  if (!stored && route && SIGN_IN_ROUTES.has(route)) return;
  await withdrawPushToken();
  // Somebody may have signed in meanwhile: that session is not the one to end.
  if ((await read('refreshToken')) !== refreshToken) return;
  await storage.remove('token', 'refreshToken', 'userdata', 'userinfo', 'fcmtoken:registered', 'username', 'password');
  notifySessionChanged();
  resetToAuth();
  // The next user doesn't wait for these.
  payments.forgetUser().catch((error) => logFailure('Failed to forget the cards', error));
  dropLeftToken().catch(() => undefined);
}

/** There while the user is leaving: for what would still be done in their name. */
export const sessionEnd = () => running;

/** Ends the session on this phone and shows the log-in screen. Everybody who asks meanwhile shares the one run. */
export function endSession() {
  running ??= end().finally(() => {
    running = undefined;
  });
  return running;
}
