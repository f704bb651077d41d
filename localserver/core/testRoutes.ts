import { newPush, pushes } from './push';
import { type OpenRoutes, refuse } from './request';
import { deviceIdOf, personOf } from './testControls';

/**
 * What tests, and whoever tries the app by hand, can do with the server; the rooms add theirs in a `testRoutes.ts` of
 * their own. Only this machine is answered under `/test/`. Tests in the same process also have `server.world`.
 */
export const openRoutes: OpenRoutes = {
  /**
   * The device's next call to `path` (or to all that begin so, with "*" at its end) waits `delay` milliseconds, or is
   * answered `status` and `body`; status 0 cuts the connection. `times` for more than one call. Calls that name no
   * device (sign-up, language packs) take any device's switch.
   */
  'POST /test/switch': (call) => {
    const { path, method, times = 1, delay, status, body } = call.body;
    if (typeof path !== 'string') refuse(400, 'Say which path');
    call.world.switches.push({ device: deviceIdOf(call), path, method, times, delay, status, body });
  },

  /** Takes back what is left of the device's switches. */
  'DELETE /test/switch': (call) => {
    const { switches } = call.world;
    switches.splice(0, switches.length, ...switches.filter((one) => one.device !== deviceIdOf(call)));
  },

  /**
   * Hands a push to the device. `how`: "arrive" (in front or in the background), "press" (pressed while the app was in
   * the background) or "launch" (pressed while it was closed: open the page afterwards).
   */
  'POST /test/push': (call) => {
    const { data = {}, notification, how } = call.body;
    const { pages, launches } = pushes(call.world);
    const push = newPush(data, { notification, ...(how === 'press' && { how }) });
    if (how === 'launch') return void launches.set(deviceIdOf(call), push);
    const hand = pages.get(deviceIdOf(call)) ?? refuse(409, 'No page is open on that device');
    hand(push);
  },

  /** The push that started the app, once; for the browser's stand-in. */
  'GET /test/launch': (call) => {
    const { launches } = pushes(call.world);
    const push = launches.get(deviceIdOf(call));
    launches.delete(deviceIdOf(call));
    return { push };
  },

  /** The calls received, without passwords and tokens. */
  'GET /test/calls': ({ world, query }) => ({
    calls: world.calls.filter(
      (one) => (!query.path || one.path === query.path) && (!query.device || one.device === query.device),
    ),
  }),

  /** How many realtime connections `user` has open. */
  'GET /test/connections': ({ world, query }) => {
    const { _id } = personOf(world, query.user);
    return { connections: [...world.connections].filter(({ session }) => session.userId === _id).length };
  },
};
