import * as v from 'valibot';
import { emailAddress, id, optional, requiredText, withInput } from '../core/input';
import { type OpenRoutes, refuse } from '../core/request';
import { deviceField, deviceIdOf, personOf } from '../core/testControls';
import { roomState } from '../core/world';
import { accounts } from './accounts';
import { openCodes } from './totp';

const googleWindows = roomState(() => new Map<string, { outcome?: string; email?: string; name?: string }>());

export const openRoutes: OpenRoutes = {
  /** The device's access tokens are expired; its refresh token still works. */
  'POST /test/expire-tokens': withInput(deviceField, (call) => {
    for (const session of call.world.sessions) if (session.deviceId === deviceIdOf(call)) session.renewals += 1;
  }),

  /** Codes sent `to` an address or number, the newest last. */
  'GET /test/codes': ({ world, query }) => ({
    codes: world.sentCodes.filter((one) => !query.to || one.to === query.to),
  }),

  /** They have expired, and new ones may be asked for at once. */
  'POST /test/expire-codes': withInput({ to: requiredText() }, ({ world, input }) => {
    for (const sent of world.sentCodes) if (sent.to === input.to) Object.assign(sent, { sentAt: 0, expiresAt: 0 });
  }),

  /** The `code` that the authenticator of `user` shows, and the recovery codes. */
  'GET /test/authenticator': withInput({ user: id }, ({ world, input }) => {
    const held =
      accounts(world).twoFactor.get(personOf(world, input.user)._id) ?? refuse(404, 'Two-factor sign-in is off');
    const code = openCodes(held)[0]?.code ?? refuse(429, 'All codes of this minute are used');
    return { code, recoveryCodes: held.recoveryCodes };
  }),

  /** What Google's window does next on the device: "accepted" (as that person), "cancelled" or "refused". */
  'POST /test/google': withInput(
    {
      ...deviceField,
      outcome: optional(v.picklist(['accepted', 'cancelled', 'refused'])),
      email: optional(emailAddress),
      name: optional(requiredText()),
    },
    (call) => void googleWindows(call.world).set(deviceIdOf(call), call.input),
  ),

  /** The browser's stand-in for that window asks here. */
  'GET /test/google': withInput(deviceField, (call) => {
    const {
      outcome = 'accepted',
      email = 'sara.google@plendi.example',
      name = 'Sara Ahmed',
    } = googleWindows(call.world).get(deviceIdOf(call)) ?? {};
    const idToken = call.world.sign({ use: 'google', sub: `google-${email}`, email, name }, 3600);
    return outcome === 'accepted' ? { outcome, idToken } : { outcome };
  }),
};
