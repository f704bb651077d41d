import { accounts, checkLogin, isEmail, sessionUser, signIn, startSession } from './accounts';
import { type OpenRoutes, refuse, type Routes } from './call';
import { check } from './codes';
import { posts } from './posts';
import { blocked, relations } from './relations';
import { takeAuthenticatorCode, takeRecoveryCode } from './totp';
import { newId, type Person } from './world';

/** A person as others see them: without what only its owner needs. */
const openProfile = ({
  email,
  mobileno,
  address,
  coins,
  language,
  interests,
  dateofbirth,
  googleId,
  regby,
  ...open
}: ReturnType<typeof sessionUser>) => open;

export const open: OpenRoutes = {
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

export function newPerson(known: Partial<Person>): Person {
  return {
    _id: newId(),
    name: '',
    email: '',
    mobileno: '',
    password: '',
    image: '',
    bio: '',
    regtype: 'email',
    verifiedBadge: false,
    enteredby: new Date().toISOString(),
    ...known,
  };
}

export const routes: Routes = {
  'GET /apis/auth/verifyToken': () => ({ message: 'Token is valid' }),

  'GET /apis/auth/getProfile': ({ world, me, query }) => {
    const person = query.email ? world.findByLogin(query.email) : world.person(query.id || me._id);
    if (!person || person.hidden || blocked(world, me._id, person._id)) refuse(404, 'This account is not available');
    const { follows } = relations(world);
    const counts = {
      followersCount: follows.to(person._id).length,
      followingCount: follows.from(person._id).length,
      reelsCount: posts(world).all.filter((post) => post.kind === 'Reel' && post.author === person._id).length,
    };
    const user = sessionUser(person);
    return {
      user: person === me ? { coins: 0, address: [], ...user, ...counts } : { ...openProfile(user), ...counts },
    };
  },

  'POST /apis/auth/editProfile': ({ world, me, body }) => {
    if (body.id && body.id !== me._id) refuse(403, 'You can only change your own profile');
    const text = (field: string) => (typeof body[field] === 'string' ? body[field].trim() : me[field]);
    const changed = { name: text('name'), email: text('email'), mobileno: text('mobileno'), bio: text('bio') };
    if (changed.name.length < 2) refuse(400, 'Enter your name');
    if (changed.email && !isEmail(changed.email)) refuse(400, 'Enter a valid email address.');
    if (!changed.email && !changed.mobileno) refuse(400, 'Your account needs an email or a mobile number');
    for (const login of [changed.email, changed.mobileno]) {
      if ((world.findByLogin(login) ?? me) !== me) refuse(409, `${login} belongs to another account`);
    }
    Object.assign(me, changed);
    return { message: 'User updated successfully', user: sessionUser(me) };
  },
};
