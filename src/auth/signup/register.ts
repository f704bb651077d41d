import * as v from 'valibot';
import { storage } from '#/core/storage';
import { requestLogin } from '../entry/sessionApi';
import { SessionReply, storeSession } from '../storeSession';
import { dayText } from './birthday';
import { registerByEmail, registerByMobile } from './signupApi';

const done = ['birthdate updated', 'User registered successfully'];

async function enter(session: SessionReply, login: string): Promise<undefined> {
  await storeSession(session, login);
  // The account is there: what a full phone can't take out is overwritten by the next one.
  await storage.remove('tempemail', 'tempname', 'regtype', 'emailProof').catch(() => undefined);
}

/** Makes the account out of what the steps before have gathered, and signs in. Resolves to what went wrong, if anything did. */
export async function register(password: string, birthday: Date): Promise<string | undefined> {
  const [login, regtype, name, fcmtoken, emailProof] = await Promise.all(
    ['tempemail', 'regtype', 'tempname', 'fcmtoken', 'emailProof'].map(storage.get),
  );
  if (!login || !password || !name) return 'Some details are missing. Go back and fill them in again.';
  const details = {
    password,
    dateofbirth: dayText(birthday),
    name,
    regtype,
    fcmtoken,
    location: await storage.getJson('USER_LOCATION'),
  };
  const { status, ok, reply, message } =
    regtype === 'mobile'
      ? await registerByMobile(details, login)
      : await registerByEmail(details, login, emailProof || null);
  if (status === 409) {
    // Where this password opens the account, an earlier try has made it and only the answer was lost.
    const made = v.safeParse(SessionReply, (await requestLogin({ email: login, password })).data);
    if (made.success) return enter(made.output, login);
  }
  if (status === 403 && reply.emailVerificationRequired)
    return 'Your email confirmation expired. Go back to the email step to get a new code.';
  if (!ok) return message || 'Something went wrong. Please try again.';
  if (!done.includes(message)) return message || 'Could not create your account. Please try again.';
  const session = v.safeParse(SessionReply, reply);
  if (!session.success) return 'Sign-up did not return a session. Please try again.';
  return enter(session.output, login);
}
