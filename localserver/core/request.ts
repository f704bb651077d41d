import type { IncomingHttpHeaders } from 'node:http';
import type { Connection, Person, Session, World } from './world';

/** One call to the server, as its handler sees it. */
export interface Call {
  world: World;
  /** What the path's ":names" stand for. */
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body, or the texts of a form; a name sent several times gives a list. */
  body: Record<string, any>;
  /** The files of a form, in the order they were sent. */
  files: SentFile[];
  headers: IncomingHttpHeaders;
  device: string;
}

/** A call of somebody signed in: who it is comes from the token, never from the query or the body. */
export interface SignedCall extends Call {
  me: Person;
  session: Session;
}

export interface SentFile {
  field: string;
  name: string;
  type: string;
  bytes: Buffer;
}

/**
 * A room's routes files export these tables; `rooms.ts` gathers them.
 * Keys are "METHOD /path/:id". Gives back the answer's JSON; `refuse` ends a call with another status.
 */
export type Routes = Record<string, (call: SignedCall) => unknown>;
/** Calls that need nobody signed in. */
export type OpenRoutes = Record<string, (call: Call) => unknown>;

/** The realtime connection of somebody signed in; `send` answers on it. */
export interface UserConnection extends Connection {
  world: World;
  me: Person;
}

/** `answer` is there when the app waits for an acknowledgement. */
export type Events = Record<string, (call: UserConnection, payload: any, answer?: (reply: unknown) => void) => void>;

export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    readonly more: object = {},
  ) {
    super(message);
  }
}

export function refuse(status: number, message: string, more?: object): never {
  throw new Refusal(status, message, more);
}

/** The page asked for, with what paged lists answer beside their rows. */
export function pageOf<Row>(rows: Row[], query: Record<string, string>, size = 20) {
  const page = Math.max(1, Number(query.page) || 1);
  const limit = Math.min(100, Math.max(1, Number(query.limit) || size));
  const totalPages = Math.ceil(rows.length / limit);
  return {
    rows: rows.slice((page - 1) * limit, page * limit),
    page,
    total: rows.length,
    totalPages,
    hasMore: page < totalPages,
  };
}

/** A field that travels as JSON inside a form. */
export function json(text: unknown) {
  try {
    return JSON.parse(String(text || 'null'));
  } catch {
    return refuse(400, 'That form can’t be read');
  }
}

/** Ids of the caller that the app sends along have to be the caller's. */
export const asMyself = (routes: Routes, ...fields: string[]): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([address, handler]) => [
      address,
      (call) => {
        for (const field of ['userId', ...fields]) {
          const sent = call.body[field] ?? call.query[field];
          if (sent && sent !== call.me._id) refuse(403, 'You can only do this for your own account');
        }
        return handler(call);
      },
    ]),
  );
