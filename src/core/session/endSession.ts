import { navigationRef, resetToAuth } from '#/core/navigation/navigationRef';
import { SIGN_IN_ROUTES } from '#/core/navigation/home';
import { unregisterPushToken } from '#/core/push/unregisterPushToken';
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

async function end() {
  const refreshToken = await storage.get('refreshToken');
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  const stored = refreshToken ?? (await storage.get('token')) ?? (await storage.get('userdata'));
  if (!stored && route && SIGN_IN_ROUTES.has(route)) return;
  await withdrawPushToken();
  // Somebody may have signed in meanwhile: that session is not the one to end.
  if ((await storage.get('refreshToken')) !== refreshToken) return;
  await storage.remove('token', 'refreshToken', 'userdata', 'userinfo', 'fcmtoken:registered', 'username', 'password');
  notifySessionChanged();
  resetToAuth();
}

/** Ends the session on this phone and shows the log-in screen. Everybody who asks meanwhile shares the one run. */
export function endSession() {
  running ??= end().finally(() => {
    running = undefined;
  });
  return running;
}
