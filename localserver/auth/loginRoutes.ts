import { emailAddress, secret, text, withInput } from '../core/input';
import { type OpenRoutes, refuse, type Routes } from '../core/request';
import { accounts, checkLogin, newPerson, signIn, startSession } from './accounts';
import { check } from './codes';
import { takeAuthenticatorCode, takeRecoveryCode } from './totp';

export const openRoutes: OpenRoutes = {
  'POST /apis/auth/login': withInput({ email: text(254), password: secret }, (call) => {
    const { email, password } = call.input;
    if (!email || !password) refuse(400, 'Enter your email or mobile number and your password');
    return signIn(call, checkLogin(call.world, email, password), 'password');
  }),

  'POST /apis/auth/2fa/verify': withInput({ challengeToken: secret, code: secret }, (call) => {
    const { world, input } = call;
    const { challenges, twoFactor } = accounts(world);
    const challenge = challenges.get(input.challengeToken);
    const person = world.person(challenge?.userId);
    if (!challenge || !person || challenge.expiresAt < Date.now())
      refuse(401, 'This sign-in has expired. Start it again.');
    const held = twoFactor.get(person._id);
    check(
      world,
      `code ${person._id}`,
      () => !held || takeAuthenticatorCode(held, input.code) || takeRecoveryCode(held, input.code),
      401,
      'That code is not right',
    );
    challenges.delete(input.challengeToken);
    return { message: 'Login successful', ...startSession(call, person, challenge.method) };
  }),

  'POST /apis/auth/google-login': withInput({ idToken: secret }, (call) => {
    const { world, input } = call;
    const { sub, email, name } =
      world.claims(input.idToken, 'google') ?? refuse(401, 'Google could not confirm who you are');
    let person = world.people.find((one) => one.googleId === sub) ?? world.findByLogin(email);
    if (!person) {
      person = newPerson({ name, email, regby: 'google' });
      world.people.push(person);
    }
    person.googleId = sub;
    return signIn(call, person, 'google');
  }),

  'POST /apis/auth/link-device': withInput({ code: secret }, (call) => {
    const { world, input } = call;
    const sent = world.sentCodes.find(
      (one) => one.purpose === 'link' && one.code === input.code && one.expiresAt > Date.now(),
    );
    const person = world.person(sent?.to) ?? refuse(401, 'Could not link this phone. Try a new code.');
    world.sentCodes.splice(world.sentCodes.indexOf(sent!), 1);
    return signIn(call, person, 'linked');
  }),

  'POST /apis/auth/refresh-token': withInput({ refreshToken: secret }, ({ world, input }) => {
    const session = world.sessionOf(input.refreshToken, 'refresh') ?? refuse(401, 'Please log in again');
    return { token: world.accessToken(session) };
  }),

  'POST /apis/auth/checkEmail': withInput({ email: emailAddress }, ({ world, input }) => ({
    message: world.findByLogin(input.email) ? 'Email already in use' : 'Email available',
  })),
};

export const routes: Routes = {
  'GET /apis/auth/verifyToken': () => ({ message: 'Token is valid' }),
};
