import { PASSWORD } from '../localserver/core/people';

/** What a browser holds of a signed-in user, by storage key. */
export async function storedSession(server: string, email = 'layla@plendi.example'): Promise<Record<string, string>> {
  const answer = await fetch(`${server}/apis/auth/login`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email, password: PASSWORD }),
  });
  const { token, refreshToken, usersdata, message } = (await answer.json()) as any;
  if (!token) throw new Error(`Couldn't sign in: ${message}`);
  const user = JSON.stringify(usersdata);
  return { token, refreshToken, userdata: user, userinfo: user, username: email };
}
