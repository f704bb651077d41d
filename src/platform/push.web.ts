import { device } from './device';
import type { push as phone, PushMessage } from './push';

type Handed = PushMessage & { how: 'arrive' | 'press' };
type Listener = (message: PushMessage) => void;

const server = globalThis.plendiSettings?.USE_LOCAL_SERVER ? globalThis.plendiSettings.LOCAL_SERVER : undefined;
const listeners = { arrive: new Set<Listener>(), press: new Set<Listener>() };
let inBackground: (message: PushMessage) => Promise<void> = async () => undefined;
let connected = false;

async function connect() {
  if (connected || !server) return;
  connected = true;
  const [{ io }, id] = await Promise.all([import('socket.io-client'), device.id()]);
  io(`${server}/pushes`, { auth: { device: id }, transports: ['websocket'], forceNew: true }).on('push', ({ how, ...message }: Handed) => {
    if (how === 'arrive' && document.visibilityState === 'hidden') void inBackground(message);
    else for (const listener of [...listeners[how]]) listener(message);
  });
}

// The first screen doesn't wait for this.
const connectLater = () => (globalThis.requestIdleCallback ?? setTimeout)(() => void connect());

function listen(how: Handed['how'], listener: Listener) {
  connectLater();
  listeners[how].add(listener);
  return () => {
    listeners[how].delete(listener);
  };
}

/** No browser gets pushes the phone's way; the local server hands them in. */
export const push: typeof phone = {
  token: async () => (server ? `browser-${await device.id()}` : ''),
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
