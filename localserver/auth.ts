import { accounts, checkLogin, sessionUser, signIn, startSession, takeAuthenticatorCode, takeRecoveryCode } from './accounts';
import { type OpenRoutes, refuse, type Routes } from './call';
import { type Person, newId } from './world';

const isEmail = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);

/** A person as others see them. */
function profileOf(person: Person, own: boolean) {
  const { email, mobileno, address, coins, ...open } = sessionUser(person);
  const counts = { followersCount: 0, followingCount: 0, reelsCount: 0 };
  return own ? { ...counts, coins: 0, address: [], ...sessionUser(person) } : { ...counts, ...open };
}

export const open: OpenRoutes = {
  'POST /apis/auth/login': (call) => {
    const { email, password } = call.body;
    if (typeof email !== 'string' || !email || !password) refuse(400, 'Enter your email or mobile number and your password');
    return signIn(call, checkLogin(call.world, email, password), 'password');
  },

  'POST /apis/auth/2fa/verify': (call) => {
    const { challenges, twoFactor } = accounts(call.world);
    const { challengeToken, code } = call.body;
    const challenge = challenges.get(challengeToken);
    const person = call.world.person(challenge?.userId);
    if (!challenge || !person || challenge.expiresAt < Date.now()) refuse(401, 'This sign-in has expired. Start again');
    const held = twoFactor.get(person._id);
    if (held && !takeAuthenticatorCode(held, code) && !takeRecoveryCode(held, code)) {
      challenge.triesLeft -= 1;
      if (!challenge.triesLeft) challenges.delete(challengeToken);
      refuse(401, 'That code is not right', { attemptsLeft: challenge.triesLeft });
    }
    challenges.delete(challengeToken);
    return { message: 'Login successful', ...startSession(call, person, challenge.method) };
  },

  'POST /apis/auth/google-login': (call) => {
    const identity = call.world.claims(call.body.idToken, 'google');
    if (!identity) refuse(401, 'Google could not confirm who you are');
    const { sub, email, name } = identity;
    let person = call.world.people.find((one) => one.googleId === sub) ?? call.world.findByLogin(email);
    if (!person) {
      person = {
        _id: newId(), name, email, mobileno: '', password: '', image: '', bio: '', regtype: 'email', regby: 'google',
        verifiedBadge: false, enteredby: new Date().toISOString(),
      };
      call.world.people.push(person);
    }
    person.googleId = sub;
    return signIn(call, person, 'google');
  },

  'POST /apis/auth/link-device': (call) => {
    const { sentCodes } = call.world;
    const index = sentCodes.findIndex((one) => one.purpose === 'link' && one.code === call.body.code && one.expiresAt > Date.now());
    const person = call.world.person(sentCodes[index]?.to);
    if (!person) refuse(401, 'This code does not work any more. Make a new one on your other phone');
    sentCodes.splice(index, 1);
    const answer = signIn(call, person, 'linked');
    if ('token' in answer) call.world.tell(person._id, 'deviceLinked');
    return answer;
  },

  'POST /apis/auth/refresh-token': ({ world, body }) => {
    const session = world.sessionOf(body.refreshToken, 'refresh');
    if (!session) refuse(401, 'Please log in again');
    return { token: world.accessToken(session) };
  },

  'POST /apis/auth/checkEmail': ({ world, body }) => {
    if (!isEmail(String(body.email ?? '').trim())) refuse(400, 'Enter a valid email address.');
    return { message: world.findByLogin(body.email) ? 'Email already in use' : 'Email available' };
  },
};

export const routes: Routes = {
  'GET /apis/auth/verifyToken': () => ({ message: 'Token is valid' }),

  'GET /apis/auth/getProfile': ({ world, me, query }) => {
    const person = query.email ? world.findByLogin(query.email) : world.person(query.id || me._id);
    if (!person || (person.hidden && person !== me)) refuse(404, 'This account is not available');
    return { user: profileOf(person, person === me) };
  },

  'POST /apis/auth/editProfile': ({ world, me, body }) => {
    const text = (value: unknown, before: string) => typeof value === 'string' ? value.trim() : before;
    if (body.id && body.id !== me._id) refuse(403, 'You can only change your own profile');
    const name = text(body.name, me.name);
    const email = text(body.email, me.email);
    const mobileno = text(body.mobileno, me.mobileno);
    if (name.length < 2) refuse(400, 'Enter your name');
    if (email && !isEmail(email)) refuse(400, 'Enter a valid email address.');
    if (!email && !mobileno) refuse(400, 'Your account needs an email or a mobile number');
    for (const login of [email, mobileno]) {
      const owner = world.findByLogin(login);
      if (owner && owner !== me) refuse(409, `${login} belongs to another account`);
    }
    Object.assign(me, { name, email, mobileno, bio: text(body.bio, me.bio) });
    return { message: 'User updated successfully', user: sessionUser(me) };
  },
};
