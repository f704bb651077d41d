// @vitest-environment node
import { io } from 'socket.io-client';
import { afterAll, expect, test, vi } from 'vitest';
import * as v from 'valibot';
import { startServer } from '../server';
import { id } from './input';
import { type EventCall, Refusal, type SignedCall } from './request';
import { loadRooms } from './rooms';
import { createRouter, type Route } from './router';
import { deviceOf } from './testClient';

const server = await startServer();
afterAll(server.close);
const { world } = server;
const [me] = world.people;
const router = createRouter(await loadRooms());
const phone = deviceOf(server, 'phone');
/**
 * Silences the console and records what is written to it, which the realtime test checks at its
 * end.
 */
const logged = vi.spyOn(console, 'error').mockImplementation(() => {});

/** Some routes end the session or expire its tokens. */
async function signedIn() {
  // Looked up anew each time, because a login puts a session in the world that an earlier lookup
  // could not have found.
  const find = () => world.sessions.find((one) => one.deviceId === phone.id && one.userId === me._id);
  if (!find()) await phone.login(me.email, me.password);
  return find()!;
}

/**
 * 60,003 characters that begin like an email address and never become one, so a pattern that
 * backtracks would show itself, and any sensible length limit is passed.
 */
const HUGE = `a@${'.'.repeat(60_000)}@`;
/**
 * A text, not an array: it only becomes 20,000 levels deep where a handler or the body reader
 * parses it.
 */
const DEEP = '['.repeat(20_000) + ']'.repeat(20_000);
/**
 * Names such as `constructor` are found on every plain object, so a careless lookup succeeds. `{
 * toString: 1 }` throws when it is turned into text, and "1e999" becomes Infinity as a number.
 */
const badValues: unknown[] = [
  ...[undefined, null, true, 0, -1, 0.5, 1e308, '', ' ', '800', '-1', '1e999', 'constructor', '__proto__', '\ud800'],
  ...[HUGE, DEEP, [], [null], [[]], ['a', 'b'], {}, { toString: 1 }, [{ toString: 1 }], { length: 1e9 }],
];

const pathOf = ({ segments }: Route, param = me._id) => `/${segments.join('/').replace(/:\w+/g, param)}`;

test('no route answers 500 to a broken body, query or path', async () => {
  const form = new FormData();
  // `userId` comes twice on purpose: the form reader then gives an array where a handler may
  // expect a text.
  for (const field of ['__proto__', 'toString', 'userId', 'userId']) form.append(field, '{');
  form.append('file', new Blob(['x'], { type: 'constructor' }));
  const bodies = ['', '{', 'null', '7', '"text"', '[]', '{"__proto__":{"a":1}}', `{"a":${DEEP}}`, form];
  const queries = ['-1', '1e999', 'constructor', '%00%ff'].map((value) =>
    ['page', 'limit', 'cursor', 'q', 'id', 'status', 'sort'].map((field) => `${field}=${value}`).join('&'),
  );
  const failures: string[] = [];
  for (const route of router.routes) {
    const { method } = route;
    // Made for each route, since the one before may have ended the session that an older token
    // belongs to.
    const authorization = `Bearer ${world.accessToken(await signedIn())}`;
    const send = async (path: string, body?: string | FormData) => {
      // A form gets no content type here: fetch must write it, with the boundary that separates
      // the parts.
      const headers = { authorization, ...(typeof body === 'string' && { 'content-type': 'application/json' }) };
      const answer = await fetch(server.url + path, { method, headers, body });
      // This throws on an answer that isn't JSON, so an HTML error page fails the test too.
      const { message } = await answer.json();
      if (answer.status >= 500 || (answer.status >= 400 && !message))
        failures.push(`${method} ${path} ${String(body).slice(0, 30)}: ${answer.status}`);
    };
    // A lone "%" is broken percent-encoding, which `decodeURIComponent` throws on. Only routes
    // with a parameter in their path get these three extra calls.
    await Promise.all([
      ...(method === 'GET'
        ? queries.map((query) => send(`${pathOf(route)}?${query}`))
        : bodies.map((body) => send(pathOf(route), body))),
      ...(route.segments.join().includes(':') ? ['constructor', '%', '%00'] : []).map((param) =>
        send(pathOf(route, param)),
      ),
    ]);
  }
  expect(failures).toEqual([]);
});

test('no payload and no handshake crashes a realtime connection', async () => {
  phone.use(world.accessToken(await signedIn()));
  // 500 levels is far past the 32 that `isShallow` allows, so each event has to turn it down,
  // whatever its schema.
  const nested = JSON.parse('['.repeat(500) + ']'.repeat(500));
  // Drops what earlier tests made the server log, so that the last check counts this test alone.
  logged.mockClear();
  const pushes = io(`${server.url}/pushes`, { transports: ['websocket'], auth: { device: { toString: 1 } } });
  await new Promise<void>((connected) => pushes.once('connect', connected));
  const { socket } = await phone.connect(me._id);
  for (const name of router.events.keys()) {
    // Each payload waits for its acknowledgement, so an event that never answers stalls the test
    // until it times out.
    for (const payload of [...badValues, Buffer.from('x')]) await socket.emitWithAck(name, payload);
    expect(await socket.emitWithAck(name, nested)).toMatchObject({ success: false });
  }
  for (const one of [socket, pushes]) one.disconnect();
  expect(logged.mock.calls).toEqual([]);
});

/* Below, a good call is worked out from each handler's schema, and then one field at a time is spoiled. */

type Path = (string | number)[];

/**
 * The order matters, as the first value that fits is taken. A `numberText(1, 50)` passes over the
 * words, the date and "1234", and gets "25".
 */
const goodValues = [
  'Plendi',
  '1990-01-01',
  'a@b.example',
  'Secret123',
  '+971501112233',
  'uploads/a.jpg',
  'en',
  '1234',
  '25',
  1000,
  1,
  true,
  {},
];

/** A value that fits a schema. Notes the path of every field in `fields`, and of those that hold an id in `ids`. */
function example(schema: any, path: Path, found: { fields: Path[]; ids: Path[] }): unknown {
  // Optional and nullable schemas keep the real one in `wrapped`, so optional fields are filled in
  // as well.
  if (schema.wrapped) return example(schema.wrapped, path, found);
  // JSON inside a form is spoiled as a whole.
  const inner = schema.type === 'string' && schema.pipe?.at(-1);
  // `jsonText` ends its pipe in the schema of the parsed value. `numberText` ends in a schema too,
  // but it travels as plain digits, so it is left to the list of good values.
  if (inner?.kind === 'schema' && inner.type !== 'number')
    return JSON.stringify(example(inner, [], { fields: [], ids: [] }));
  const field = (key: string | number, of: unknown) => {
    found.fields.push([...path, key]);
    return example(of, [...path, key], found);
  };
  // Only schemas that share the pipe of `id` itself count as ids; another `requiredText()` has a
  // pipe of its own. The person's id is a first guess, which the test later swaps for others.
  if (schema.pipe === id.pipe) {
    found.ids.push(path);
    return me._id;
  }
  if (schema.entries)
    return Object.fromEntries(Object.entries(schema.entries).map(([key, of]) => [key, field(key, of)]));
  if (schema.item) {
    const item = field(0, schema.item);
    // Two items are for lists that ask for at least two.
    return v.is(schema, [item]) ? [item] : [item, item];
  }
  // Most schemas have no `literal`, and one that allows undefined would otherwise settle for that.
  return [schema.literal, ...(schema.options ?? []), ...goodValues].find(
    (value) => value !== undefined && v.is(schema, value),
  );
}

const asQuery = (fields: object) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([key, value]) =>
      value === undefined ? [] : [[key, typeof value === 'string' ? value : JSON.stringify(value)]],
    ),
  );

/**
 * Copies each level along the path and leaves `whole` as it was, so one good call serves for every
 * spoiled one. For example, `['input', 'a']` with 2 turns `{ input: { a: 1 } }` into `{ input: {
 * a: 2 } }`.
 */
function replaced(whole: any, [key, ...rest]: Path, value: unknown): any {
  if (key === undefined) return value;
  return Object.assign(Array.isArray(whole) ? [...whole] : { ...whole }, {
    [key]: replaced(whole?.[key], rest, value),
  });
}

test('no handler crashes on a bad field, or takes a huge one', async () => {
  const failures = new Set<string>();
  /** Ids that the server has answered, one for each place in each answer. */
  const realIds = new Map([['me', me._id]]);
  const files = [{ field: 'file', name: 'a.mp4', type: 'video/mp4', bytes: Buffer.from('x') }];
  // Reading comes first, to collect ids, and deleting last, so that it doesn't take away what the
  // other handlers need.
  const order = ['GET', 'POST', 'PUT', 'PATCH', 'event', 'DELETE'];
  const handlers = [
    ...router.routes,
    ...[...router.events].map(([name, handler]) => ({ method: 'event', segments: [name], handler })),
  ].sort((a, b) => order.indexOf(a.method) - order.indexOf(b.method));
  const reached = new Set<string>();

  // Twice: the second round knows the ids of the first, and meets what that has stored.
  for (const { method, segments, handler } of [...handlers, ...handlers]) {
    const name = `${method} /${segments.join('/')}`;
    const { schema } = handler as { schema?: v.GenericSchema };
    const session = await signedIn();

    /** The message of the refusal; "" when the call went through. */
    async function run(sent: { params: object; input: any }, spoiled = '') {
      const query = method === 'GET' ? asQuery(sent.input) : {};
      const input = method === 'GET' ? query : sent.input;
      // The handler is called directly, without the router or the body reader, so nothing but its
      // own checks stands before a bad value.
      const call = { world, me, session, params: sent.params, query, input, files, headers: {}, device: phone.id };
      try {
        const answer = await handler({ ...call, send() {}, close() {} } as SignedCall & EventCall);
        // Keeps the first id for each handler and key, which bounds how many have to be tried
        // below.
        for (const [, key, value] of JSON.stringify(answer ?? {}).matchAll(/"(\w+)":"([0-9a-f]{24})"/g))
          if (!realIds.has(`${name} ${key}`)) realIds.set(`${name} ${key}`, value);
        return '';
      } catch (error) {
        // A refusal below 500 is a proper answer. Anything else that is thrown counts as a crash.
        if (!(error instanceof Refusal) || error.status >= 500) failures.add(`${name} ${spoiled}: ${error}`);
        return (error as Error).message;
      }
    }

    const params = segments.flatMap((segment) => (segment.startsWith(':') ? segment.slice(1) : []));
    const found = { fields: [] as Path[], ids: params.map((param): Path => ['params', param]) };
    let good = {
      params: Object.fromEntries(params.map((param) => [param, 'none'])),
      input: (schema && example(schema, ['input'], found)) ?? {},
    };
    let refusal = await run(good);
    // Real ids are tried, then leaving a field out: kept is what goes through, or else what gets a step further.
    const tries = [
      ...found.ids.map((path) => ({ path, values: new Set<unknown>(realIds.values()) })),
      ...found.fields.filter((path) => path.length === 2).map((path) => ({ path, values: [undefined] })),
    ];
    for (const { path, values } of tries) {
      const before = refusal;
      for (const value of values) {
        if (!refusal) break;
        const attempt = replaced(good, path, value);
        const now = await run(attempt);
        // A new message means the call got past the check that stopped it, so that id is kept, but
        // only the first such one for each path; after it, only a value that goes through replaces
        // it. Leaving a field out (`value` is undefined) is kept only when the call then goes
        // through.
        if (!now || (value && refusal === before && now !== before)) [good, refusal] = [attempt, now];
      }
    }
    if (!refusal) reached.add(name);

    for (const path of found.fields) {
      for (const value of badValues) await run(replaced(good, path, value), path.join('.'));
      // Only the schema is run here. `HUGE` has no character that JSON escapes, so it can be
      // searched for in the output as it is.
      const huge = v.safeParse(schema!, replaced(good, path, HUGE).input, { abortEarly: true });
      if (segments[0] !== 'test' && huge.success && JSON.stringify(huge.output).includes(HUGE))
        failures.add(`${name} ${path.join('.')}: takes a text of any length`);
    }
  }
  expect([...failures]).toEqual([]);
  // Otherwise the calls above were turned away at the door, and prove nothing.
  expect(reached.size).toBeGreaterThan(handlers.length / 2);
});

/**
 * `more` is spread last, so a row can override a default; `posttype: undefined` vanishes from the
 * JSON and tests a missing field.
 */
const post = (more: object) => ['/apis/feed/posts', { posttype: 'Post', caption: 'Hello', ...more }] as const;

// The two long names meet different limits: 101 characters fail the field's own, while 5,000,000
// exceed the 1,048,576 bytes of a body and are refused before any parsing.
test.each([
  [...post({ place: { name: { en: 'Deira' } } }), 'That place has no name'],
  [...post({ feeling: { key: 'constructor' } }), 'There is no such feeling'],
  [...post({ xbackgroundcolor: 7 }), '“xbackgroundcolor” is missing or can’t be read'],
  [
    ...post({ media: [{ type: 'image', url: 'uploads/a.jpg', width: '800' }] }),
    '“media.0.width” is missing or can’t be read',
  ],
  [...post({ posttype: undefined }), 'Say whether this is a post, a reel or a story'],
  ['/apis/auth/editProfile', { name: 'a'.repeat(101) }, '“name” is too long'],
  ['/apis/auth/editProfile', { name: 'a'.repeat(5_000_000) }, 'That is too much text'],
  ['/apis/auth/checkEmail', { email: ['a@b.example'] }, 'Enter a valid email address.'],
  ['/apis/auth/checkEmail', { email: HUGE }, '“email” is too long'],
])('%s refuses bad input with a message (%#)', async (path, body, message) => {
  phone.use(world.accessToken(await signedIn()));
  expect(await phone.post(path, body)).toEqual({ status: 400, data: { message } });
});
