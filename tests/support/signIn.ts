import * as v from 'valibot';
import { SessionReply, storeSession } from '#/auth/storeSession';
import { direct } from '#/core/net/direct';
import { PASSWORD } from '../../localserver/core/people';

/** Signs somebody in on this device, as the log-in screen does, and gives back who it is. */
export async function signIn(email = 'layla@plendi.example') {
  const { data } = await direct('/apis/auth/login', { body: { email, password: PASSWORD }, device: true });
  const session = v.parse(SessionReply, data);
  await storeSession(session);
  return session.usersdata;
}
