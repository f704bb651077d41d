import { io } from 'socket.io-client';
import type { LocalServer } from '../server';
import { PASSWORD } from './people';

interface Answer {
  status: number;
  data: any;
}

/** A device that talks to a server as the app does, for tests of the server itself. */
export function deviceOf({ url }: LocalServer, id: string) {
  let token = '';

  async function call(method: string, path: string, body?: object): Promise<Answer> {
    const headers = {
      'content-type': 'application/json',
      'x-device-id': id,
      'x-device-name': id,
      ...(token && { authorization: `Bearer ${token}` }),
    };
    const answer = await fetch(url + path, { method, headers, body: body && JSON.stringify(body) });
    return { status: answer.status, data: await answer.json() };
  }

  return {
    id,
    get: (path: string) => call('GET', path),
    post: (path: string, body: object = {}) => call('POST', path, body),
    call,
    /** Uses this token from now on. */
    use(next: string) {
      token = next;
    },
    async login(email: string, password = PASSWORD) {
      const answer = await call('POST', '/apis/auth/login', { email, password });
      token = answer.data.token ?? '';
      return answer.data;
    },
    /** A realtime connection with what it hears. */
    async connect(userId: string) {
      const socket = io(url, {
        transports: ['websocket'],
        forceNew: true,
        reconnection: false,
        auth: { token },
        query: { userId },
      });
      const heard: [event: string, payload: any][] = [];
      socket.onAny((event, payload) => heard.push([event, payload]));
      await new Promise<void>((connected, refused) => socket.once('connect', connected).once('connect_error', refused));
      return { socket, heard };
    },
  };
}

/** A device of its own on which one of the seeded people is signed in. */
export async function signedInDevice(server: LocalServer, name: string) {
  const device = deviceOf(server, name);
  const { usersdata } = await device.login(`${name}@plendi.example`);
  return { ...device, _id: usersdata._id as string };
}
