import * as v from 'valibot';
import { backgroundTasks } from './background';
import { id, integer, number, optional, requiredText, withInput } from './input';
import { newPush, pushes } from './push';
import { type OpenRoutes, refuse } from './request';
import { deviceField, deviceIdOf, personOf } from './testControls';

/**
 * What tests, and whoever tries the app by hand, can do with the server; the rooms add theirs in a `testRoutes.ts` of
 * their own. Only this machine is answered under `/test/`. Tests in the same process also have `server.world`.
 */
export const openRoutes: OpenRoutes = {
  /**
   * The device's next call to `path` (or to all that begin so, with "*" at its end) waits `delay` milliseconds, or is
   * answered `status` and `body`; status 0 cuts the connection. `times` for more than one call. Calls that name no
   * device (sign-up, language packs) take any device's switch. With a realtime event's name as `path`, that
   * event is delayed, dropped (status 0) or, with any other status, refused: acknowledged with `body`. With
   * `afterwards` a call takes effect first, and only its answer is late or lost.
   */
  'POST /test/switch': withInput(
    {
      ...deviceField,
      path: requiredText('Say which path'),
      method: optional(requiredText()),
      times: v.optional(number(1, Infinity), 1),
      delay: optional(number(0, 3_600_000)),
      status: optional(v.union([v.literal(0), integer(200, 599)])),
      body: v.optional(v.unknown()),
      afterwards: optional(v.boolean()),
    },
    (call) => {
      call.world.switches.push({ ...call.input, device: deviceIdOf(call) });
    },
  ),

  /** Takes back what is left of the device's switches. */
  'DELETE /test/switch': withInput(deviceField, (call) => {
    const { switches } = call.world;
    switches.splice(0, switches.length, ...switches.filter((one) => one.device !== deviceIdOf(call)));
  }),

  /**
   * Hands a push to the device. `how`: "arrive" (in front or in the background), "press" (pressed while the app was in
   * the background) or "launch" (pressed while it was closed: open the page afterwards).
   */
  'POST /test/push': withInput(
    {
      ...deviceField,
      data: v.optional(v.record(v.string(), v.nullable(v.union([v.string(), v.number(), v.boolean()]))), {}),
      notification: optional(v.object({ title: optional(v.string()), body: optional(v.string()) })),
      how: optional(v.picklist(['arrive', 'press', 'launch'])),
    },
    (call) => {
      const { data, notification, how } = call.input;
      const { pages, launches } = pushes(call.world);
      const push = newPush(data, { notification, ...(how === 'press' && { how }) });
      if (how === 'launch') return void launches.set(deviceIdOf(call), push);
      const hand = pages.get(deviceIdOf(call)) ?? refuse(409, 'No page is open on that device');
      hand(push);
    },
  ),

  /** The push that started the app, once; for the browser's stand-in. */
  'GET /test/launch': withInput(deviceField, (call) => {
    const { launches } = pushes(call.world);
    const push = launches.get(deviceIdOf(call));
    launches.delete(deviceIdOf(call));
    return { push };
  }),

  /** Runs the device's background task, and answers when it has ended. A page takes a moment to be ready for it. */
  'POST /test/background': withInput(deviceField, async (call) => {
    const run = backgroundTasks(call.world).get(deviceIdOf(call)) ?? refuse(409, 'No page is open on that device');
    await run().catch(() => refuse(409, 'The task didn’t end'));
  }),

  /** The calls received, without passwords and tokens. */
  'GET /test/calls': ({ world, query }) => ({
    calls: world.calls.filter(
      (one) => (!query.path || one.path === query.path) && (!query.device || one.device === query.device),
    ),
  }),

  /** How many realtime connections `user` has open. */
  'GET /test/connections': withInput({ user: id }, ({ world, input }) => {
    const { _id } = personOf(world, input.user);
    return { connections: [...world.connections].filter(({ session }) => session.userId === _id).length };
  }),
};
