import { createHmac, randomBytes } from 'node:crypto';
import { seedPeople } from './people';

export interface Person {
  _id: string;
  name: string;
  email: string;
  mobileno: string;
  password: string;
  image: string;
  bio: string;
  regtype: 'email' | 'mobile';
  verifiedBadge: boolean;
  [field: string]: any;
}

/** One signed-in device of one person. */
export interface Session {
  sid: string;
  userId: string;
  deviceId: string;
  deviceName: string;
  platform: string;
  createdAt: number;
  lastActiveAt: number;
  location: string;
  /** Access tokens made before this count are expired. */
  renewals: number;
  /** Where pushes for this device go, once it has registered. */
  fcmtoken?: string;
}

/** An open realtime connection of a session. */
export interface Connection {
  session: Session;
  send: (event: string, payload?: unknown) => void;
  close: () => void;
  /** The app has reported that it is not in front. It reports only after connecting: until then it counts as in front. */
  inBackground?: boolean;
}

/** A code that somebody got by e-mail or text message, or shows on a phone. */
export interface SentCode {
  to: string;
  purpose: 'sign-up' | 'mobile' | 'reset' | 'link';
  code: string;
  sentAt: number;
  expiresAt: number;
}

export interface LoggedCall {
  at: number;
  device: string;
  userId: string;
  method: string;
  path: string;
  query: Record<string, string>;
  body: unknown;
  status: number;
}

/** What the next calls of one device to a path get instead of the usual answer. */
export interface Switch {
  /** Every device where it is missing. */
  device?: string;
  /** The path, or its beginning with a "*" at the end; or the name of a realtime event, in either direction. */
  path: string;
  method?: string;
  times: number;
  delay?: number;
  /** The call or event waits for this. */
  until?: Promise<void>;
  /** Without a status the call is only delayed; 0 cuts the connection, or drops the event. */
  status?: number;
  body?: unknown;
  /** Sent as it stands in place of a body, as a firewall or a gateway does. */
  page?: string;
  /** The call takes effect at once: only its answer is late, or lost. */
  afterwards?: boolean;
  /** With `afterwards`: what is sent in place of the true answer. */
  spoil?: (answer: unknown) => unknown;
}

const HOUR = 3600;

/** Everything that the server knows. Each server has a world of its own, made anew at every start. */
export class World {
  readonly people = seedPeople();
  readonly sessions: Session[] = [];
  readonly calls: LoggedCall[] = [];
  /** The realtime events received. */
  readonly events: { name: string; userId: string; payload: unknown }[] = [];
  readonly switches: Switch[] = [];
  /** Codes sent by e-mail or text message, the newest last, for tests to read. */
  readonly sentCodes: SentCode[] = [];
  /** Wrong passwords and codes by whose they were. */
  readonly wrongTries = new Map<string, { count: number; at: number }>();
  /** Uploaded files by their path, which begins with "uploads/". */
  readonly files = new Map<string, { type: string; bytes: Buffer }>();
  readonly connections = new Set<Connection>();
  private readonly secret = randomBytes(32);

  /** For tests: delays the next call to a path, or answers it in the server's place. */
  answerNext(path: string, how: Partial<Switch>) {
    this.switches.push({ path, times: 1, ...how });
  }

  /** For tests: as `answerNext`, but the call or event waits until the returned function is called. */
  hold(path: string, how: Partial<Switch> = {}) {
    let release!: () => void;
    this.answerNext(path, { ...how, until: new Promise((resolve) => (release = resolve)) });
    return release;
  }

  /** The switch that holds for this call or event, if any; it is used up by one. */
  takeSwitch(device: string, path: string, method?: string) {
    const found = this.switches.find(
      (one) =>
        (!one.device || !device || one.device === device) &&
        (!one.method || one.method === method) &&
        (one.path.endsWith('*') ? path.startsWith(one.path.slice(0, -1)) : path === one.path),
    );
    if (found && --found.times <= 0) this.switches.splice(this.switches.indexOf(found), 1);
    return found;
  }

  /** For tests: the payloads with which an event was received. */
  heard(name: string) {
    return this.events.filter((event) => event.name === name).map(({ payload }) => payload);
  }

  /** For tests: the calls that a path has received. */
  callsTo(path: string, method?: string) {
    return this.calls.filter((call) => call.path === path && (!method || call.method === method));
  }

  person(id: unknown) {
    return this.people.find((person) => person._id === id);
  }

  findByLogin(login: string) {
    const wanted = login.trim().toLowerCase();
    return this.people.find(
      (person) => wanted && (person.email.toLowerCase() === wanted || person.mobileno === wanted),
    );
  }

  /** The ids of those who are connected. */
  online() {
    return [...new Set([...this.connections].map(({ session }) => session.userId))];
  }

  /** Sends a realtime event to every open connection of that person. */
  tell(userId: string, event: string, payload?: unknown) {
    for (const { session, send } of this.connections) if (session.userId === userId) send(event, payload);
  }

  /** Ends sessions: their tokens stop working and their connections close. */
  endSessions(ending: Session[]) {
    for (const session of ending) this.sessions.splice(this.sessions.indexOf(session), 1);
    for (const connection of this.connections) if (ending.includes(connection.session)) connection.close();
  }

  /** A token that holds for so many seconds. */
  sign(claims: object, seconds: number) {
    return this.signed({ ...claims, exp: Math.floor(Date.now() / 1000) + seconds, jti: newId() });
  }

  private signed(claims: object) {
    const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${text}.${createHmac('sha256', this.secret).update(text).digest('base64url')}`;
  }

  /** The claims of a token that this server signed for this use and that still holds. */
  claims(token: unknown, use: string): Record<string, any> | undefined {
    try {
      const claims = JSON.parse(Buffer.from(String(token).split('.')[1], 'base64url').toString());
      return this.signed(claims) === token && claims.use === use && claims.exp * 1000 > Date.now() ? claims : undefined;
    } catch {
      return undefined;
    }
  }

  accessToken({ sid, userId, renewals }: Session) {
    return this.sign({ use: 'access', sid, userId, renewals }, HOUR);
  }

  refreshToken({ sid, userId }: Session) {
    return this.sign({ use: 'refresh', sid, userId }, 720 * HOUR);
  }

  /** The session of a token made for this use, while it lasts. */
  sessionOf(token: unknown, use: 'access' | 'refresh') {
    const claims = this.claims(token, use);
    return this.sessions.find(
      (session) => session.sid === claims?.sid && (use === 'refresh' || session.renewals === claims.renewals),
    );
  }

  /** An access token, and all made before it for the same device, have had their time. */
  expire(token: string) {
    const session = this.sessionOf(token, 'access');
    if (session) session.renewals += 1;
  }
}

/** An id in the server's form: 24 hexadecimal digits. */
export const newId = () => randomBytes(12).toString('hex');

/**
 * What a room keeps, made for each world when first asked for:
 * `const feed = roomState((world) => ({ posts: seedPosts(world) }))`, then `feed(world).posts`.
 */
export function roomState<State>(make: (world: World) => State) {
  const states = new WeakMap<World, State>();
  return (world: World) => {
    if (!states.has(world)) states.set(world, make(world));
    return states.get(world)!;
  };
}

/** A person as lists and cards name them. */
export const userPreview = ({ _id, name, image }: Person) => ({ _id, name, image });
