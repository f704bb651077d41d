import type { Namespace, Socket } from 'socket.io';
import { isShallow } from './body';
import { roomState, type World } from './world';

interface Member {
  uid: number;
  /** The others take sound and pictures only from those who may send. */
  sends: boolean;
  /** Plays in the place of a seeded member, who has no browser. */
  clip?: string;
}

const HOUR = 3600;
/** Uids that the channel picks lie above those that a room would. */
let picked = 2 ** 30;

const seats = roomState(() => new Map<Socket, Member & { channel: string }>());

/**
 * Lets one member into one channel of the browser's call engine. With uid 0 the channel picks one at each join. The
 * `clips` are met there as members with the uids 1, 2 and so on.
 */
export const rtcToken = (world: World, channel: string, uid: number, { sends = true, clips = [] as string[] } = {}) =>
  world.sign({ use: 'rtc', channel, uid, sends, clips }, 24 * HOUR);

/** The uids of those who are in a channel now. */
export const rtcMembers = (world: World, channel: string) =>
  [...seats(world).values()].filter((seat) => seat.channel === channel).map(({ uid }) => uid);

/** Stands in for the call vendor's servers: it passes offers and answers on, the media go from page to page. */
export function relayCalls(namespace: Namespace, world: World) {
  namespace.use((socket, next) => {
    const { token, channel, uid } = socket.handshake.auth;
    const claims = world.claims(token, 'rtc');
    if (!claims || claims.channel !== channel || claims.uid !== uid)
      return next(new Error('unauthorized: this token is not for this channel and uid'));
    socket.data = { channel, uid: uid || ++picked, sends: claims.sends, clips: claims.clips };
    next();
  });

  namespace.on('connection', (socket) => {
    const { channel, uid, sends, clips } = socket.data;
    const inChannel = () => [...seats(world)].filter(([other, seat]) => other !== socket && seat.channel === channel);
    // Two who only receive have nothing to say to each other.
    const partners = () => inChannel().filter(([, seat]) => sends || seat.sends);

    // Who joins again takes the place over.
    for (const [other, seat] of inChannel()) if (seat.uid === uid) other.disconnect();
    seats(world).set(socket, socket.data);
    for (const [other] of partners()) other.emit('member joined', { uid, sends });
    const members = partners().map(([, seat]): Member => ({ uid: seat.uid, sends: seat.sends }));
    const seeded = (clips as string[]).map((clip, index): Member => ({ uid: index + 1, sends: true, clip }));
    socket.emit('joined', [...seeded, ...members]);

    socket.on('signal', (to: unknown, signal: unknown) => {
      if (!isShallow(signal)) return;
      for (const [other, seat] of partners()) if (seat.uid === to) other.emit('signal', uid, signal);
    });
    socket.on('disconnect', () => {
      seats(world).delete(socket);
      for (const [other] of partners()) other.emit('member left', uid);
    });
  });
}
