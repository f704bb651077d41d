import { type OpenRoutes, refuse, type Routes } from '../core/request';
import { accounts, checkLogin, isEmail, newPerson, signIn, startSession } from './accounts';
import { check } from './codes';
import { takeAuthenticatorCode, takeRecoveryCode } from './totp';

export const openRoutes: OpenRoutes = {
  'POST /apis/auth/login': (call) => {
    const { email, password } = call.body;
    if (typeof email !== 'string' || !email || !password)
      refuse(400, 'Enter your email or mobile number and your password');
    return signIn(call, checkLogin(call.world, email, password), 'password');
  },

  'POST /apis/auth/2fa/verify': (call) => {
    const { world, body } = call;
    const { challenges, twoFactor } = accounts(world);
    const challenge = challenges.get(body.challengeToken);
    const person = world.person(challenge?.userId);
    if (!challenge || !person || challenge.expiresAt < Date.now())
      refuse(401, 'This sign-in has expired. Start it again.');
    const held = twoFactor.get(person._id);
    check(
      world,
      `code ${person._id}`,
      () => !held || takeAuthenticatorCode(held, body.code) || takeRecoveryCode(held, body.code),
      401,
      'That code is not right',
    );
    challenges.delete(body.challengeToken);
    return { message: 'Login successful', ...startSession(call, person, challenge.method) };
  },

  'POST /apis/auth/google-login': (call) => {
    const { world, body } = call;
    const { sub, email, name } =
      world.claims(body.idToken, 'google') ?? refuse(401, 'Google could not confirm who you are');
    let person = world.people.find((one) => one.googleId === sub) ?? world.findByLogin(email);
    if (!person) {
      person = newPerson({ name, email, regby: 'google' });
      world.people.push(person);
    }
    person.googleId = sub;
    return signIn(call, person, 'google');
  },

  'POST /apis/auth/link-device': (call) => {
    const { world, body } = call;
    const sent = world.sentCodes.find(
      (one) => one.purpose === 'link' && one.code === body.code && one.expiresAt > Date.now(),
    );
    const person = world.person(sent?.to) ?? refuse(401, 'Could not link this phone. Try a new code.');
    world.sentCodes.splice(world.sentCodes.indexOf(sent!), 1);
    return signIn(call, person, 'linked');
  },

  'POST /apis/auth/refresh-token': ({ world, body }) => {
    const session = world.sessionOf(body.refreshToken, 'refresh') ?? refuse(401, 'Please log in again');
    return { token: world.accessToken(session) };
  },

  'POST /apis/auth/checkEmail': ({ world, body }) => {
    if (!isEmail(String(body.email).trim())) refuse(400, 'Enter a valid email address.');
    return { message: world.findByLogin(body.email) ? 'Email already in use' : 'Email available' };
  },
};

export const routes: Routes = {
  'GET /apis/auth/verifyToken': () => ({ message: 'Token is valid' }),
};
