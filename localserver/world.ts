import { createHmac, randomBytes } from 'node:crypto';
import { EventEmitter } from 'node:events';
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
  device: string;
  /** The path, or its beginning with a "*" at the end. */
  path: string;
  method?: string;
  times: number;
  delay?: number;
  /** Without a status the call is only delayed; 0 cuts the connection. */
  status?: number;
  body?: unknown;
}

const HOUR = 3_600_000;

/** Everything that the server knows. Each server has a world of its own, made anew at every start. */
export class World {
  readonly people = seedPeople();
  readonly sessions: Session[] = [];
  readonly calls: LoggedCall[] = [];
  readonly switches: Switch[] = [];
  /** Codes sent by e-mail or text message, the newest last, for tests to read. */
  readonly sentCodes: { to: string; code: string; purpose: string }[] = [];
  /** Uploaded files by their path, which begins with "uploads/". */
  readonly files = new Map<string, { type: string; bytes: Buffer }>();
  /** "realtime" (userId, event, payload) goes to every connection of that person; "revoked" (sids) ends sessions. */
  readonly events = new EventEmitter();
  private readonly secret = randomBytes(32);
  private readonly expired = new Set<string>();

  person(id: unknown) {
    return this.people.find((person) => person._id === id);
  }

  findByLogin(login: string) {
    const wanted = login.trim().toLowerCase();
    return this.people.find((person) => wanted && (person.email.toLowerCase() === wanted || person.mobileno === wanted));
  }

  /** Sends a realtime event to every open connection of that person. */
  tell(userId: string, event: string, payload?: unknown) {
    this.events.emit('realtime', userId, event, payload);
  }

  sign(claims: object) {
    const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
    const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
    return `${text}.${createHmac('sha256', this.secret).update(text).digest('base64url')}`;
  }

  /** The claims of a token that this server signed and that still holds. */
  claims(token: string): Record<string, any> | undefined {
    const [head, body] = token.split('.');
    try {
      const claims = JSON.parse(Buffer.from(body, 'base64url').toString());
      return this.sign(claims) === token && head && claims.exp > Date.now() && !this.expired.has(token) ? claims : undefined;
    } catch {
      return undefined;
    }
  }

  accessToken(session: Session) {
    return this.sign({ use: 'access', sid: session.sid, userId: session.userId, exp: Date.now() + HOUR, jti: newId() });
  }

  refreshToken(session: Session) {
    return this.sign({ use: 'refresh', sid: session.sid, userId: session.userId, exp: Date.now() + 720 * HOUR, jti: newId() });
  }

  /** The session of a token made for this use, while it lasts. */
  sessionOf(token: string, use: 'access' | 'refresh') {
    const claims = this.claims(token);
    return claims?.use === use ? this.sessions.find((session) => session.sid === claims.sid) : undefined;
  }

  expire(token: string) {
    this.expired.add(token);
  }
}

/** An id in the server's form: 24 hexadecimal digits. */
export const newId = () => randomBytes(12).toString('hex');

/**
 * What one family of addresses keeps, made for each world when first asked for:
 * `const feed = partOf((world) => ({ posts: seedPosts(world) }))`, then `feed(world).posts`.
 */
export function partOf<Part>(make: (world: World) => Part) {
  const parts = new WeakMap<World, Part>();
  return (world: World) => {
    const known = parts.get(world) ?? make(world);
    parts.set(world, known);
    return known;
  };
}
