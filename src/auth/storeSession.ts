import * as v from 'valibot';
import { registerPushToken } from '#/core/push/registerPushToken';
import { notifySessionChanged } from '#/core/session/interactions';
import { SessionUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';

const filled = v.pipe(v.string(), v.minLength(1));

/** An answer that signs somebody in. */
export const SessionReply = v.looseObject({ token: filled, refreshToken: filled, usersdata: SessionUser });
export type SessionReply = v.InferOutput<typeof SessionReply>;

/**
 * Makes this user the signed-in one, on every way in. `login` is what they signed in with: an account without an
 * e-mail address is known by it.
 */
export async function storeSession({ token, refreshToken, usersdata }: SessionReply, login = '') {
  const user = JSON.stringify(usersdata);
  await storage.set('username', usersdata.email || login || usersdata.mobileno || '');
  await storage.set('userdata', user);
  await storage.set('userinfo', user);
  await storage.set('token', token);
  await storage.set('refreshToken', refreshToken);
  notifySessionChanged();
  void registerPushToken();
}
