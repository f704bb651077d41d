import type { Socket } from 'socket.io-client';
import { SOCKET_URL } from '#/core/config';
import { refreshSession } from '#/core/net/refreshSession';
import { endSession } from '#/core/session/endSession';
import { storage } from '#/core/storage';

const RETRY_AFTER = 10_000;

const storedToken = async () => (await storage.get('token').catch(() => null)) ?? '';

/** The access token that the last handshake of any connection got. */
let handed = '';

/** Says who connects: the client asks before every attempt, as the token may be another one by then. */
export async function socketAuth(reply: (auth: { token: string }) => void) {
  handed = await storedToken();
  reply({ token: handed });
}

/**
 * Mends a connection that the server refused as "unauthorized": with a renewed token, or by ending a session that is over.
 * Once its owner has disconnected it, it stays so, whatever was under way.
 */
export function attachAuthRecovery(socket: Socket) {
  let recovering = false;
  let closed = false;
  const disconnect = socket.disconnect.bind(socket);
  socket.disconnect = () => {
    closed = true;
    return disconnect();
  };
  const reconnect = (mayRecover: boolean) => {
    if (closed) return;
    recovering = !mayRecover;
    socket.connect();
  };

  const recover = async () => {
    const token = await storedToken();
    if (token && token !== handed) return reconnect(true);
    const outcome = closed ? undefined : await refreshSession();
    // A token that is refused although it is new won't get better by renewing it.
    if (outcome === 'ok') reconnect(false);
    if (outcome === 'unavailable') setTimeout(reconnect, RETRY_AFTER, true);
    if (outcome === 'rejected' && !closed) await endSession();
  };

  // After a break the renewed token may have run out as well.
  const startAnew = () => {
    recovering = false;
  };
  socket.on('disconnect', startAnew);
  socket.on('connect_error', ({ message }) => {
    if (!message?.startsWith('unauthorized')) return startAnew();
    if (recovering) return;
    recovering = true;
    void recover();
  });
  return socket;
}

/** Connects the user; for the app as a whole, and for a screen that needs a connection of its own. End it with `disconnect`. */
export async function openSocket(userId: string) {
  const { io } = await import('socket.io-client');
  return attachAuthRecovery(
    io(SOCKET_URL, { auth: socketAuth, query: { userId }, transports: ['websocket'], forceNew: true }),
  );
}

/** The id of this phone's session on the server, as its refresh token names it. */
export async function currentSid(): Promise<string | undefined> {
  try {
    const [, claims] = (await storage.get('refreshToken'))!.split('.');
    const { sid } = JSON.parse(atob(claims.replaceAll('-', '+').replaceAll('_', '/')));
    return sid ? String(sid) : undefined;
  } catch {
    return undefined;
  }
}
