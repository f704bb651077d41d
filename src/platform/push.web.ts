import type { Socket } from 'socket.io-client';
import { device } from './device';
import type { push as phone, PushMessage } from './push';

type Handed = PushMessage & { how: 'arrive' | 'press' };
type Listener = (message: PushMessage) => void;

const server = globalThis.plendiSettings?.USE_LOCAL_SERVER ? globalThis.plendiSettings.LOCAL_SERVER : undefined;
const listeners = { arrive: new Set<Listener>(), press: new Set<Listener>() };
let inBackground: (message: PushMessage) => Promise<void> = async () => undefined;
let socket: Socket | undefined;

const listened = () => listeners.arrive.size + listeners.press.size > 0;

async function connect() {
  const [{ io }, id] = await Promise.all([import('socket.io-client'), device.id()]);
  if (socket || !listened()) return;
  socket = io(`${server}/pushes`, { auth: { device: id }, transports: ['websocket'], forceNew: true });
  socket.on('push', ({ how, ...message }: Handed) => {
    if (how === 'arrive' && document.visibilityState === 'hidden') void inBackground(message);
    else for (const listener of [...listeners[how]]) listener(message);
  });
}

function disconnect() {
  // The app may only be drawn anew.
  if (listened()) return;
  socket?.disconnect();
  socket = undefined;
}

function listen(how: Handed['how'], listener: Listener) {
  listeners[how].add(listener);
  // The first screen doesn't wait for this.
  if (server) (globalThis.requestIdleCallback ?? setTimeout)(() => void connect());
  return () => {
    listeners[how].delete(listener);
    setTimeout(disconnect);
  };
}

/** No browser gets pushes the phone's way; the local server hands them in. */
export const push: typeof phone = {
  token: async () => (server ? `browser-${await device.id()}` : ''),
  dropToken: async () => undefined,
  onToken: () => () => undefined,
  onMessage: (listener) => listen('arrive', listener),
  handleInBackground: (handle) => {
    inBackground = handle;
  },
  onPress: (listener) => listen('press', listener),
  launched: async () => {
    if (!server) return null;
    const answer = await fetch(`${server}/test/launch?device=${await device.id()}`);
    return ((await answer.json()) as { push?: PushMessage }).push ?? null;
  },
};
