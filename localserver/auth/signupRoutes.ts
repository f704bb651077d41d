import { type Call, type OpenRoutes, refuse, type Routes } from '../core/request';
import type { Person } from '../core/world';
import { accounts, checkPassword, isEmail, newPerson, revoke, sessionUser, startSession } from './accounts';
import { sendCode, takeCode } from './codes';

function emailOf({ email }: Call['body']) {
  const plain = String(email ?? '')
    .trim()
    .toLowerCase();
  return isEmail(plain) ? plain : refuse(400, 'Enter a valid email address.');
}

const mobileOf = ({ mobileno }: Call['body']) =>
  /^\+9715\d{8}$/.test(String(mobileno))
    ? String(mobileno)
    : refuse(400, 'Enter a valid UAE mobile number, like 50 123 4567.');

/** What the last steps of a sign-up have asked for. */
function detailsOf({ name, password, dateofbirth, location }: Call['body']): Partial<Person> {
  checkPassword(password);
  if (String(name ?? '').trim().length < 2) refuse(400, 'Enter your name');
  const adult = new Date();
  adult.setFullYear(adult.getFullYear() - 18);
  // A phone east of here is a day ahead.
  if (!(Date.parse(dateofbirth) <= adult.getTime() + 24 * 3_600_000))
    refuse(400, 'You need to be at least 18 to use Plendi.');
  return { name: String(name).trim(), password, dateofbirth, location };
}

export const openRoutes: OpenRoutes = {
  'POST /apis/auth/email/send-code': ({ world, body }) => {
    const email = emailOf(body);
    if (world.findByLogin(email)) refuse(409, 'Email already in use');
    return sendCode(world, email, 'sign-up', 6);
  },

  'POST /apis/auth/email/verify-code': ({ world, body }) => {
    const email = emailOf(body);
    takeCode(world, email, 'sign-up', body.code);
    return { message: 'Email confirmed', emailProof: world.sign({ use: 'email', email }, 1800) };
  },

  'POST /apis/auth/update_dateofbirthemail': (call) => {
    const { world, body } = call;
    const email = emailOf(body);
    if (world.findByLogin(email)) refuse(409, 'Email already in use');
    if (world.claims(body.emailProof, 'email')?.email !== email)
      refuse(403, 'Confirm your email first', { emailVerificationRequired: true });
    const person = newPerson({ email, ...detailsOf(body) });
    world.people.push(person);
    return { message: 'User registered successfully', ...startSession(call, person, 'password') };
  },

  'POST /apis/auth/mobile_register': ({ world, body }) => {
    const mobileno = mobileOf(body);
    return { mobileno, ...sendCode(world, mobileno, 'mobile', 4) };
  },

  'POST /apis/auth/verify_mobile': (call) => {
    const { world, body } = call;
    const mobileno = mobileOf(body);
    takeCode(world, mobileno, 'mobile', body.otpcode, 'Invalid OTP');
    let person = world.findByLogin(mobileno);
    if (person && accounts(world).twoFactor.has(person._id))
      refuse(403, 'This account asks for a second step. Log in with your password.');
    if (!person) {
      person = newPerson({ mobileno, regtype: 'mobile' });
      world.people.push(person);
    }
    return { ...startSession(call, person, 'mobile'), message: 'Mobile verified successfully' };
  },

  'POST /apis/auth/password/forgot': ({ world, body }) => sendCode(world, emailOf(body), 'reset', 6),

  'POST /apis/auth/password/reset': ({ world, body }) => {
    const email = emailOf(body);
    checkPassword(body.password);
    takeCode(world, email, 'reset', body.code);
    const person = world.findByLogin(email) ?? refuse(400, 'That code is not right. Check it and try again.');
    person.password = body.password;
    revoke(
      world,
      world.sessions.filter((session) => session.userId === person._id),
    );
    return { message: 'Password changed' };
  },
};

export const routes: Routes = {
  'POST /apis/auth/update_dateofbirth': (call) => {
    const { me, body } = call;
    if (mobileOf(body) !== me.mobileno) refuse(403, 'This number belongs to another account');
    if (me.name) refuse(409, 'This account is complete already');
    Object.assign(me, detailsOf(body));
    return { message: 'birthdate updated', ...startSession(call, me, 'mobile') };
  },

  'POST /apis/auth/update-interest': ({ me, body }) => {
    if (body.id !== me._id) refuse(403, 'You can only change your own interests');
    try {
      me.interests = [JSON.parse(body.interest)].flat().map(String);
    } catch {
      refuse(400, 'Choose your interests from the list');
    }
    return { message: 'interested updated', user: sessionUser(me) };
  },
};
