import { storage } from '#/core/storage';
import { registerPushToken } from './registerPushToken';

/** The phone's push token, at every start and whenever the service renews it. Signing in registers it for the user. */
export async function keepPushToken(token: string) {
  if (!token) return;
  if ((await storage.get('fcmtoken')) !== token) await storage.set('fcmtoken', token);
  void registerPushToken(token);
}
