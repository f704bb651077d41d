import { accounts } from './accounts';
import { type Call, type OpenRoutes, refuse } from './call';
import { codeOf, openSteps } from './totp';

/** A test says for which device it asks; the app's own calls name theirs in a header. */
const deviceOf = ({ body, query, device }: Call) => String(body.device ?? query.device ?? device);

function personOf({ world, query, body }: Call, login: unknown = query.user ?? body.user) {
  return world.person(login) ?? world.findByLogin(String(login)) ?? refuse(404, `Nobody is called ${login}`);
}

/** For tests and for whoever tries the app by hand. */
export const open: OpenRoutes = {
  'POST /test/switch': (call) => {
    const { path, method, times = 1, delay, status, body } = call.body;
    if (typeof path !== 'string') refuse(400, 'Say which path');
    call.world.switches.push({ device: deviceOf(call), path, method, times, delay, status, body });
  },

  'POST /test/expire-tokens': (call) => {
    const device = deviceOf(call);
    for (const session of call.world.sessions) if (session.deviceId === device) session.renewals += 1;
  },

  'GET /test/codes': ({ world, query }) => ({ codes: world.sentCodes.filter((one) => !query.to || one.to === query.to) }),

  'GET /test/authenticator': (call) => {
    const held = accounts(call.world).twoFactor.get(personOf(call)._id) ?? refuse(404, 'No two-factor sign-in');
    const [step] = openSteps(held.lastStep);
    return { code: codeOf(held.secret, step), recoveryCodes: held.recoveryCodes };
  },

  'GET /test/calls': (call) => {
    const { path, device } = call.query;
    return { calls: call.world.calls.filter((one) => (!path || one.path === path) && (!device || one.device === device)) };
  },

  'GET /test/google': ({ world, query }) => {
    const { email = 'sara.google@plendi.example', name = 'Sara Google' } = query;
    return { outcome: 'accepted', idToken: world.sign({ use: 'google', sub: `google-${email}`, email, name }, 3600) };
  },
};
