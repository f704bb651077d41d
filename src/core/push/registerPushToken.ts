import { apiClient } from '#/core/net/apiClient';
import { sessionEnd } from '#/core/session/endSession';
import { storage } from '#/core/storage';
import { push } from '#/platform/push';
import { dropLeftToken, pushOwner } from './unregisterPushToken';

/** Tells the server, once for each user and token, where to reach the signed-in user. True when it knows. */
export async function registerPushToken(given?: string) {
  try {
    // Their messages would go on coming to a phone that is no longer theirs.
    await sessionEnd();
    const userId = await pushOwner();
    if (!userId || !(await storage.get('token'))) return false;
    await dropLeftToken();
    const fcmtoken = given || (await storage.get('fcmtoken')) || (await push.token());
    if (!fcmtoken) return false;
    const marker = `${userId}:${fcmtoken}`;
    if ((await storage.get('fcmtoken:registered')) === marker) return true;
    await apiClient.post('/apis/notification/register-token', { userId, fcmtoken });
    await storage.set('fcmtoken:registered', marker);
    await storage.set('fcmtoken', fcmtoken);
    return true;
  } catch {
    return false;
  }
}
