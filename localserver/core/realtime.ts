/*
 * Accepts Socket.IO connections and ties them to the world. On the main namespace a socket passes
 * the token check, becomes a `UserConnection` in `world.connections`, and from then on its events
 * run through `answerEvent` to the handlers gathered by the router, while rooms are told when it
 * comes and goes. The namespaces for pushes and background tasks skip that check and only record
 * how to reach a device's page. Switches set on the world can delay, silence or fail traffic in
 * both directions.
 */
import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import { backgroundTasks } from './background';
import { shallow } from './body';
import { pushes } from './push';
import { type Events, Refusal, type UserConnection } from './request';
import type { RoutesFile } from './rooms';
import type { Router } from './router';
import { relayCalls } from './rtc';
import type { World } from './world';

const deviceOf = ({ handshake: { auth } }: Socket) => (typeof auth.device === 'string' ? auth.device : '');

/** Keeps the way to reach a device's page; its newest page wins. */
function keepWhileOpen<Way>(socket: Socket, pages: Map<string, Way>, way: Way) {
  pages.set(deviceOf(socket), way);
  socket.on('disconnect', () => {
    // After a reload the new page may register before the old one disconnects; without the
    // comparison the old one would remove its successor.
    if (pages.get(deviceOf(socket)) === way) pages.delete(deviceOf(socket));
  });
}

const MOST_EVENTS = 5000;

/** Runs an event's handler; its last argument is a function when the app waits for an acknowledgement. */
async function answerEvent(name: string, handler: Events[string], connection: UserConnection, sent: unknown[]) {
  // Taken off the list first, so that an event sent with nothing but a callback gets `{}` as its
  // input and not the function.
  const acknowledge = typeof sent.at(-1) === 'function' ? (sent.pop() as (answer: unknown) => void) : undefined;
  const { world, session } = connection;
  try {
    const input = shallow(sent[0] ?? {});
    // `push` returns the new length: at 5001 the oldest event goes, leaving 5000.
    if (world.events.push({ name, userId: session.userId, payload: input }) > MOST_EVENTS) world.events.shift();
    const { until, delay, status, body } = world.takeSwitch(session.deviceId, name) ?? {};
    if (until) await until;
    if (delay) await new Promise((wake) => setTimeout(wake, delay));
    // Status 0 leaves the app without any acknowledgement, and the handler doesn't run.
    if (status === 0) return;
    if (status) return acknowledge?.(body ?? { success: false, error: 'Something went wrong on our side' });
    const answer = await handler({ ...connection, input });
    acknowledge?.(answer);
  } catch (error) {
    // A `Refusal` is an expected answer and stays out of the log; anything else is logged, and the
    // app gets just a general message.
    if (!(error instanceof Refusal)) console.error(name, error);
    const { message, more } = error instanceof Refusal ? error : new Refusal(500, 'Something went wrong on our side');
    acknowledge?.({ success: false, error: message, ...more });
  }
}

/** Realtime connections on the server's own port; other protocols that upgrade there are left alone. */
export function startRealtime(server: HttpServer, world: World, { events }: Router, rooms: RoutesFile[]) {
  const io = new Server(server, { destroyUpgrade: false, cors: { origin: '*' }, serveClient: false });

  io.use((socket, next) => {
    const session = world.sessionOf(socket.handshake.auth.token, 'access');
    const asked = socket.handshake.query.userId;
    // The person is looked up here as well, which is what allows `me` to be taken without a check
    // on connection.
    if (!session || !world.person(session.userId)) return next(new Error('unauthorized: please log in'));
    if (asked && asked !== session.userId)
      return next(new Error('unauthorized: this token belongs to another account'));
    socket.data.session = session;
    next();
  });

  io.on('connection', (socket) => {
    const { session } = socket.data;
    const connection: UserConnection = {
      world,
      me: world.person(session.userId)!,
      session,
      send(event, payload) {
        // Of the statuses only 0 counts here and drops the event; with another one it is still
        // sent.
        const { until, delay, status } = world.takeSwitch(session.deviceId, event) ?? {};
        if (status === 0) return;
        if (until) void until.then(() => socket.emit(event, payload));
        else if (delay) setTimeout(() => socket.emit(event, payload), delay).unref();
        else socket.emit(event, payload);
      },
      close: () => void socket.disconnect(true),
    };
    // Added before the rooms hear of it and removed before they hear of its end, so a room that
    // looks at `world.connections` in either hook sees the new state.
    world.connections.add(connection);
    for (const room of rooms) room.onConnect?.(connection);
    for (const [name, handler] of events) socket.on(name, (...sent) => answerEvent(name, handler, connection, sent));
    socket.on('disconnect', () => {
      world.connections.delete(connection);
      for (const room of rooms) room.onDisconnect?.(connection);
    });
  });

  // Where pushes reach a browser. It needs nobody signed in, as a phone's push service doesn't either.
  io.of('/pushes').on('connection', (socket) =>
    keepWhileOpen(socket, pushes(world).pages, (push) => void socket.emit('push', push)),
  );
  io.of('/background').on('connection', (socket) =>
    keepWhileOpen(socket, backgroundTasks(world), () => socket.timeout(60_000).emitWithAck('run')),
  );
  relayCalls(io.of('/rtc'), world);

  return io;
}
