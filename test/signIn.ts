import { direct } from '#/core/net/direct';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { PASSWORD } from '../localserver/people';

/** Signs the tested app in and gives back who it is. */
export async function signIn(email = 'layla@plendi.example') {
  const { data } = await direct('/apis/auth/login', { body: { email, password: PASSWORD }, device: true });
  const { token, refreshToken, usersdata } = data as any;
  await storage.setMany({ token, refreshToken, userdata: JSON.stringify(usersdata) });
  notifySessionChanged();
  return usersdata as { _id: string; name: string };
}
