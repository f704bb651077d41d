/*
 * What tests, and whoever tries the app by hand, can do with the server. Only this machine is answered. `device` is the
 * app's own "x-device-id" (a browser keeps it in its local storage as "device-id"); the header does as well.
 * `user`, `from`, `to` and `actor` are ids, e-mail addresses or mobile numbers.
 *
 * POST /test/switch {device, path, method?, times?, delay?, status?, body?}
 *     The device's next call to the path (or to all that begin so, with "*" at its end) waits `delay` milliseconds, or is
 *     answered `status` and `body`; status 0 cuts the connection. `times` for more than one call. Calls that name no
 *     device (sign-up, language packs) take any device's switch.
 * DELETE /test/switch {device}                     Takes back what is left of them.
 * POST /test/expire-tokens {device}                The device's access tokens are expired; its refresh token still works.
 * GET /test/codes?to=                              Codes sent to an address or number, the newest last.
 * POST /test/expire-codes {to}                     They have expired, and new ones may be asked for at once.
 * GET /test/authenticator?user=                    The `code` that the person's authenticator shows, and the recovery codes.
 * POST /test/google {device, outcome?, email?, name?}
 *     What Google's window does next there: "accepted" (as that person), "cancelled" or "refused".
 * GET /test/google?device=                         The browser's stand-in for that window asks here: `outcome`, `idToken`.
 * POST /test/push {device, data, notification?, how?}
 *     Hands a push to the device: "arrive" (the app takes it as it is, in front or in the background), "press" (pressed
 *     while the app was in the background) or "launch" (pressed while it was closed: open the page afterwards). The
 *     browser's stand-in for the push service hears them as "push" in the socket.io namespace "/pushes", auth {device}.
 * GET /test/launch?device=                         The push that started the app, once; for the browser's stand-in.
 * POST /test/message {from, to, text, groupId?}    Somebody writes a message.
 * POST /test/notify {to, actor?, type, preview?, postId?, groupId?, …}
 * POST /test/call {from, to, kind?}                Somebody rings; answers `call`.
 * GET /test/calls?path=&device=                    The calls received, without passwords and tokens.
 * GET /test/connections?user=                      How many realtime connections that person has open.
 *
 * Tests in the same process have all of this and more in `server.world`.
 */
import { accounts } from './accounts';
import { type Call, type OpenRoutes, refuse } from './call';
import { deliver, ring } from './messaging';
import { notify } from './notifications';
import { newPush, pushes } from './push';
import { openCodes } from './totp';
import { partOf, type World } from './world';

const deviceOf = ({ body, query, device }: Call) => String(body.device ?? query.device ?? device);

const personOf = (world: World, login: unknown) =>
  world.person(login) ?? world.findByLogin(String(login)) ?? refuse(404, `Nobody is known as ${login}`);

const googleWindows = partOf(() => new Map<string, { outcome?: string; email?: string; name?: string }>());

export const open: OpenRoutes = {
  'POST /test/switch': (call) => {
    const { path, method, times = 1, delay, status, body } = call.body;
    if (typeof path !== 'string') refuse(400, 'Say which path');
    call.world.switches.push({ device: deviceOf(call), path, method, times, delay, status, body });
  },

  'DELETE /test/switch': (call) => {
    const { switches } = call.world;
    switches.splice(0, switches.length, ...switches.filter((one) => one.device !== deviceOf(call)));
  },

  'POST /test/expire-tokens': (call) => {
    for (const session of call.world.sessions) if (session.deviceId === deviceOf(call)) session.renewals += 1;
  },

  'GET /test/codes': ({ world, query }) => ({
    codes: world.sentCodes.filter((one) => !query.to || one.to === query.to),
  }),

  'POST /test/expire-codes': ({ world, body }) => {
    for (const sent of world.sentCodes) if (sent.to === body.to) Object.assign(sent, { sentAt: 0, expiresAt: 0 });
  },

  'GET /test/authenticator': ({ world, query }) => {
    const held =
      accounts(world).twoFactor.get(personOf(world, query.user)._id) ?? refuse(404, 'Two-factor sign-in is off');
    const code = openCodes(held)[0]?.code ?? refuse(429, 'All codes of this minute are used');
    return { code, recoveryCodes: held.recoveryCodes };
  },

  'POST /test/google': (call) => void googleWindows(call.world).set(deviceOf(call), call.body),

  'GET /test/google': (call) => {
    const {
      outcome = 'accepted',
      email = 'sara.google@plendi.example',
      name = 'Sara Ahmed',
    } = googleWindows(call.world).get(deviceOf(call)) ?? {};
    const idToken = call.world.sign({ use: 'google', sub: `google-${email}`, email, name }, 3600);
    return outcome === 'accepted' ? { outcome, idToken } : { outcome };
  },

  'POST /test/push': (call) => {
    const { data = {}, notification, how } = call.body;
    const { pages, launches } = pushes(call.world);
    const push = newPush(data, { notification, ...(how === 'press' && { how }) });
    if (how === 'launch') return void launches.set(deviceOf(call), push);
    const hand = pages.get(deviceOf(call)) ?? refuse(409, 'No page is open on that device');
    hand(push);
  },

  'GET /test/launch': (call) => {
    const { launches } = pushes(call.world);
    const push = launches.get(deviceOf(call));
    launches.delete(deviceOf(call));
    return { push };
  },

  'POST /test/message': ({ world, body }) => ({
    message: deliver(world, personOf(world, body.from), personOf(world, body.to), {
      text: String(body.text ?? 'Hello!'),
      group: body.groupId,
    }),
  }),

  'POST /test/notify': ({ world, body: { to, actor, ...news } }) => {
    if (typeof news.type !== 'string') refuse(400, 'Say which type');
    notify(world, personOf(world, to)._id, { ...news, type: news.type, actorId: actor && personOf(world, actor)._id });
  },

  'POST /test/call': ({ world, body }) => ({
    call: ring(world, personOf(world, body.from), personOf(world, body.to), body.kind === 'video' ? 'video' : 'audio'),
  }),

  'GET /test/calls': ({ world, query }) => ({
    calls: world.calls.filter(
      (one) => (!query.path || one.path === query.path) && (!query.device || one.device === query.device),
    ),
  }),

  'GET /test/connections': ({ world, query }) => {
    const { _id } = personOf(world, query.user);
    return { connections: [...world.connections].filter(({ session }) => session.userId === _id).length };
  },
};
