import * as v from 'valibot';
import {
  anyObject,
  date,
  emailAddress,
  id,
  jsonText,
  list,
  optional,
  requiredText,
  secret,
  withInput,
} from '../core/input';
import { type OpenRoutes, refuse, type Routes } from '../core/request';
import { accounts, newPassword, newPerson, personName, revoke, sessionUser, startSession } from './accounts';
import { sendCode, takeCode } from './codes';

const MOBILE_RULE = 'Enter a valid UAE mobile number, like 50 123 4567.';
const mobileNumber = v.pipe(v.string(MOBILE_RULE), v.regex(/^\+9715\d{8}$/, MOBILE_RULE));

function isAdult(birthday: string) {
  const latest = new Date();
  latest.setFullYear(latest.getFullYear() - 18);
  // A phone east of here is a day ahead.
  return Date.parse(birthday) <= latest.getTime() + 24 * 3_600_000;
}

const AGE_RULE = 'You need to be at least 18 to use Plendi.';

/** What the last steps of a sign-up have asked for. */
const details = {
  password: newPassword,
  name: personName,
  dateofbirth: v.pipe(date(AGE_RULE), v.check(isAdult, AGE_RULE)),
  location: optional(anyObject),
};

export const openRoutes: OpenRoutes = {
  'POST /apis/auth/email/send-code': withInput({ email: emailAddress }, ({ world, input: { email } }) => {
    if (world.findByLogin(email)) refuse(409, 'Email already in use');
    return sendCode(world, email, 'sign-up', 6);
  }),

  'POST /apis/auth/email/verify-code': withInput(
    { email: emailAddress, code: secret },
    ({ world, input: { email, code } }) => {
      takeCode(world, email, 'sign-up', code);
      return { message: 'Email confirmed', emailProof: world.sign({ use: 'email', email }, 1800) };
    },
  ),

  'POST /apis/auth/update_dateofbirthemail': withInput(
    { email: emailAddress, emailProof: secret, ...details },
    (call) => {
      const { world } = call;
      const { email, emailProof, ...known } = call.input;
      if (world.findByLogin(email)) refuse(409, 'Email already in use');
      if (world.claims(emailProof, 'email')?.email !== email)
        refuse(403, 'Confirm your email first', { emailVerificationRequired: true });
      const person = newPerson({ email, ...known });
      world.people.push(person);
      return { message: 'User registered successfully', ...startSession(call, person, 'password') };
    },
  ),

  'POST /apis/auth/mobile_register': withInput({ mobileno: mobileNumber }, ({ world, input: { mobileno } }) => {
    return { mobileno, ...sendCode(world, mobileno, 'mobile', 4) };
  }),

  'POST /apis/auth/verify_mobile': withInput({ mobileno: mobileNumber, otpcode: secret }, (call) => {
    const { world } = call;
    const { mobileno, otpcode } = call.input;
    takeCode(world, mobileno, 'mobile', otpcode, 'Invalid OTP');
    let person = world.findByLogin(mobileno);
    if (person && accounts(world).twoFactor.has(person._id))
      refuse(403, 'This account asks for a second step. Log in with your password.');
    if (!person) {
      person = newPerson({ mobileno, regtype: 'mobile' });
      world.people.push(person);
    }
    return { ...startSession(call, person, 'mobile'), message: 'Mobile verified successfully' };
  }),

  'POST /apis/auth/password/forgot': withInput({ email: emailAddress }, ({ world, input }) =>
    sendCode(world, input.email, 'reset', 6),
  ),

  'POST /apis/auth/password/reset': withInput(
    { email: emailAddress, password: newPassword, code: secret },
    ({ world, input: { email, password, code } }) => {
      takeCode(world, email, 'reset', code);
      const person = world.findByLogin(email) ?? refuse(400, 'That code is not right. Check it and try again.');
      person.password = password;
      revoke(
        world,
        world.sessions.filter((session) => session.userId === person._id),
      );
      return { message: 'Password changed' };
    },
  ),
};

export const routes: Routes = {
  'POST /apis/auth/update_dateofbirth': withInput({ mobileno: mobileNumber, ...details }, (call) => {
    const { me } = call;
    const { mobileno, ...known } = call.input;
    if (mobileno !== me.mobileno) refuse(403, 'This number belongs to another account');
    if (me.name) refuse(409, 'This account is complete already');
    Object.assign(me, known);
    return { message: 'birthdate updated', ...startSession(call, me, 'mobile') };
  }),

  'POST /apis/auth/update-interest': withInput(
    { id, interest: jsonText(list(requiredText(), 100, 'Choose your interests from the list')) },
    ({ me, input }) => {
      if (input.id !== me._id) refuse(403, 'You can only change your own interests');
      me.interests = input.interest;
      return { message: 'interested updated', user: sessionUser(me) };
    },
  ),
};
