import { secret, withInput } from '../core/input';
import { pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { minutes } from '../core/time';
import { accounts, revoke } from './accounts';
import { check, randomLetters } from './codes';

/** Accounts without a password confirm with their e-mail address or mobile number. */
function confirm({ world, me }: SignedCall, input: { confirm: string; password: string }) {
  const plain = (login: string) => login.replace(/\s/g, '').toLowerCase();
  const byName = me.googleId || me.regby === 'google' || me.regtype === 'mobile';
  const right = () =>
    byName
      ? plain(input.confirm) && [me.email, me.mobileno].map(plain).includes(plain(input.confirm))
      : me.password === input.password;
  check(
    world,
    `password ${me._id}`,
    right,
    400,
    byName
      ? `Type your ${me.regtype === 'mobile' ? 'mobile number' : 'email address'} to confirm`
      : 'The password you entered is incorrect.',
  );
}

/** Hides the account and signs every device out; the calling one ends its session itself. */
function leave({ world, me, session }: SignedCall, hidden: true | 'deleted') {
  me.hidden = hidden;
  revoke(
    world,
    world.sessions.filter((one) => one.userId === me._id && one !== session),
  );
  world.endSessions([session]);
}

export const routes: Routes = {
  'POST /apis/safety/link-code': ({ world, me }) => {
    const code = randomLetters(8);
    const expiresAt = Date.now() + minutes(2);
    world.sentCodes.push({ to: me._id, purpose: 'link', code, sentAt: Date.now(), expiresAt });
    return {
      qr: `plendisocial-link:${code}`,
      display: `${code.slice(0, 4)}-${code.slice(4)}`,
      expiresAt: new Date(expiresAt).toISOString(),
    };
  },

  'GET /apis/safety/sessions': ({ world, me, session }) => {
    const mine = world.sessions.filter((one) => one.userId === me._id).sort((a, b) => b.lastActiveAt - a.lastActiveAt);
    return {
      sessions: mine.map(({ sid, deviceName, platform, lastActiveAt, location }) => ({
        sid,
        deviceName,
        platform,
        location,
        current: sid === session.sid,
        lastActiveAt: new Date(lastActiveAt).toISOString(),
      })),
    };
  },

  'DELETE /apis/safety/sessions/:sid': ({ world, me, session, params }) => {
    const ending =
      world.sessions.find((one) => one.sid === params.sid) ?? refuse(404, 'That device is signed out already');
    if (ending.userId !== me._id) refuse(403, 'That device belongs to another account');
    if (ending === session) refuse(400, 'Log out to sign this phone out');
    revoke(world, [ending]);
  },

  'POST /apis/safety/sessions/revoke-others': ({ world, me, session }) => {
    revoke(
      world,
      world.sessions.filter((one) => one.userId === me._id && one !== session),
    );
  },

  'GET /apis/safety/login-history': ({ world, me, query }) => {
    const { rows, page, total } = pageOf(
      accounts(world).history.filter((record) => record.userId === me._id),
      query,
    );
    return { history: rows, page, total };
  },

  'POST /apis/profile/account/deactivate': withInput({ confirm: secret, password: secret }, (call) => {
    confirm(call, call.input);
    leave(call, true);
    return { note: 'Sign in whenever you want to come back.' };
  }),

  'POST /apis/profile/account/delete': withInput({ confirm: secret, password: secret }, (call) => {
    confirm(call, call.input);
    leave(call, 'deleted');
    return { note: 'Sign in within 30 days if you change your mind.' };
  }),
};
