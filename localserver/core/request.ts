import type { IncomingHttpHeaders } from 'node:http';
import type { Connection, Person, Session, World } from './world';

/** One call to the server, as its handler sees it. */
export interface Call {
  world: World;
  /** What the path's ":names" stand for. */
  params: Record<string, string>;
  query: Record<string, string>;
  /**
   * What was sent, to be read by `withInput`: the JSON body or the texts of a form (a name sent several times gives a
   * list); for a GET, and a DELETE without a body, the query.
   */
  input: unknown;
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

/** `input` is the event's payload. */
export interface EventCall extends UserConnection {
  input: unknown;
}

/** By the event's name. What a handler returns is the acknowledgement; `refuse` gives `{ success: false, error }`. */
export type Events = Record<string, (call: EventCall) => unknown>;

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

/** How many rows a list is asked for. */
export const limitOf = (query: Record<string, string>, usual: number) =>
  Math.min(100, Math.max(1, Math.floor(Number(query.limit)) || usual));

/** The page asked for, with what paged lists answer beside their rows. */
export function pageOf<Row>(rows: Row[], query: Record<string, string>, size = 20) {
  const page = Math.max(1, Number(query.page) || 1);
  const limit = limitOf(query, size);
  const totalPages = Math.ceil(rows.length / limit);
  return {
    rows: rows.slice((page - 1) * limit, page * limit),
    page,
    total: rows.length,
    totalPages,
    hasMore: page < totalPages,
  };
}

/** Ids of the caller that the app sends along have to be the caller's. */
export const asMyself = (routes: Routes, ...fields: string[]): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([name, handler]) => {
      const checked = (call: SignedCall) => {
        for (const field of ['userId', ...fields]) {
          const sent = (call.input as Record<string, unknown>)[field] ?? call.query[field];
          if (sent && sent !== call.me._id) refuse(403, 'You can only do this for your own account');
        }
        return handler(call);
      };
      // It keeps the handler's `schema`.
      return [name, Object.assign(checked, handler)];
    }),
  );
