import { secret, withInput } from '../core/input';
import { refuse, type Routes, type SignedCall } from '../core/request';
import { roomState } from '../core/world';
import { accounts, newRecoveryCodes, tokensOf } from './accounts';
import { check } from './codes';
import { newSecret, takeAuthenticatorCode, type TwoFactor } from './totp';

/** Keys that were shown but not confirmed yet, by person. */
const setups = roomState(() => new Map<string, TwoFactor>());

const checkCode = ({ world, me, input }: SignedCall & { input: { code: string } }, held: TwoFactor) =>
  check(
    world,
    `code ${me._id}`,
    () => takeAuthenticatorCode(held, input.code),
    401,
    'That code is not right. Check it and try again.',
  );

const heldBy = ({ world, me }: SignedCall) =>
  accounts(world).twoFactor.get(me._id) ?? refuse(400, 'Two-factor authentication is off');

export const routes: Routes = {
  'GET /apis/auth/2fa/status': ({ world, me }) => {
    const held = accounts(world).twoFactor.get(me._id);
    return { enabled: Boolean(held), recoveryCodesRemaining: held?.recoveryCodes.length ?? 0 };
  },

  'POST /apis/auth/2fa/setup': ({ world, me }) => {
    if (accounts(world).twoFactor.has(me._id)) refuse(409, 'Two-factor authentication is on already');
    const key = newSecret();
    setups(world).set(me._id, { secret: key, recoveryCodes: [], lastStep: 0 });
    const label = encodeURIComponent(`Plendi:${me.email || me.mobileno}`);
    return { secret: key, otpauthUrl: `otpauth://totp/${label}?secret=${key}&issuer=Plendi` };
  },

  'POST /apis/auth/2fa/enable': withInput({ code: secret }, (call) => {
    const { world, me, session } = call;
    const setup = setups(world).get(me._id) ?? refuse(400, 'Start the setup again');
    checkCode(call, setup);
    setups(world).delete(me._id);
    setup.recoveryCodes = newRecoveryCodes();
    accounts(world).twoFactor.set(me._id, setup);
    return { ...tokensOf(world, session), recoveryCodes: setup.recoveryCodes };
  }),

  'POST /apis/auth/2fa/recovery-codes': withInput({ code: secret }, (call) => {
    const held = heldBy(call);
    checkCode(call, held);
    held.recoveryCodes = newRecoveryCodes();
    return { ...tokensOf(call.world, call.session), recoveryCodes: held.recoveryCodes };
  }),

  'POST /apis/auth/2fa/disable': withInput({ code: secret, password: secret }, (call) => {
    const { world, me, session, input } = call;
    const held = heldBy(call);
    check(
      world,
      `password ${me._id}`,
      () => me.password && me.password === input.password,
      401,
      'The password you entered is incorrect.',
    );
    checkCode(call, held);
    accounts(world).twoFactor.delete(me._id);
    return tokensOf(world, session);
  }),
};
