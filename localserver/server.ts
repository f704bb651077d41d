import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, resolve } from 'node:path';
import { pipeline } from 'node:stream';
import { type Call, Refusal, refuse, type SentFile } from './call';
import { open, routes } from './families';
import { startRealtime } from './realtime';
import { World } from './world';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.jpg': 'image/jpeg',
  '.png': 'image/png',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.mp4': 'video/mp4',
  '.webm': 'video/webm',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.wav': 'audio/wav',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

type Handler = (call: any) => unknown;

interface Address {
  method: string;
  parts: string[];
  handler: Handler;
  signed: boolean;
}

const listed = (table: Record<string, Handler>, signed: boolean): Address[] =>
  Object.entries(table).map(([address, handler]) => {
    const [method, path] = address.split(' ');
    return { method, parts: path.split('/').filter(Boolean), handler, signed };
  });

// Paths with a word in a place go before those with a ":name" there.
const byName = (a: Address, b: Address) =>
  a.parts.map((part) => part.replace(/^:.*/, '~')).join('/') <
  b.parts.map((part) => part.replace(/^:.*/, '~')).join('/')
    ? -1
    : 1;
const addresses = [...listed(routes, true), ...listed(open, false)].sort(byName);

function find(method: string, path: string) {
  const parts = path.split('/').filter(Boolean);
  const fits = (address: Address) =>
    address.parts.length === parts.length &&
    address.parts.every((part, index) => part.startsWith(':') || part === parts[index]);
  const fitting = addresses.filter(fits);
  const address = fitting.find((one) => one.method === method);
  if (!address) refuse(fitting.length ? 405 : 404, fitting.length ? 'Method not allowed' : 'Not found');
  const named = address.parts.flatMap((part, index) =>
    part.startsWith(':') ? [[part.slice(1), decoded(parts[index])]] : [],
  );
  return { address, params: Object.fromEntries(named) as Record<string, string> };
}

const LARGEST_BODY = 200 * 1024 * 1024;

async function readBody(request: IncomingMessage): Promise<{ body: Record<string, any>; files: SentFile[] }> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request) {
    size += chunk.length;
    // What is too much is read to its end all the same: a browser hears no answer before it has sent everything.
    if (size <= LARGEST_BODY) chunks.push(chunk);
  }
  if (size > LARGEST_BODY) refuse(413, 'That file is too large');
  const bytes = Buffer.concat(chunks);
  const type = request.headers['content-type'] ?? '';
  if (!bytes.length) return { body: {}, files: [] };
  if (!type.startsWith('multipart/form-data')) {
    const body = type.startsWith('application/json') ? parseJson(bytes.toString()) : {};
    return { body: body && typeof body === 'object' ? body : {}, files: [] };
  }
  const form = await new Response(bytes, { headers: { 'content-type': type } })
    .formData()
    .catch(() => refuse(400, 'That form can’t be read'));
  const body: Record<string, any> = {};
  const files: SentFile[] = [];
  for (const [field, value] of form as unknown as Iterable<[string, string | File]>) {
    if (typeof value === 'string') body[field] = field in body ? [body[field], value].flat() : value;
    else files.push({ field, name: value.name, type: value.type, bytes: Buffer.from(await value.arrayBuffer()) });
  }
  return { body, files };
}

function parseJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return refuse(400, 'That is not JSON');
  }
}

function sendJson(response: ServerResponse, status: number, body: unknown) {
  const text = JSON.stringify(body ?? {});
  response.writeHead(status, { 'content-type': 'application/json', 'cache-control': 'no-store' });
  response.end(text);
}

/** A file, or the part of it that a player asks for. */
function sendBytes(
  request: IncomingMessage,
  response: ServerResponse,
  type: string,
  size: number,
  send: (start: number, end: number) => void,
) {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes', 'cache-control': 'max-age=3600' };
  const range = /^bytes=(\d*)-(\d*)$/.exec(request.headers.range ?? '');
  if (!size || !range || (!range[1] && !range[2])) {
    response.writeHead(200, { ...headers, 'content-length': size });
    return size ? send(0, size - 1) : response.end();
  }
  const start = range[1] ? Number(range[1]) : Math.max(0, size - Number(range[2]));
  const end = range[1] && range[2] ? Math.min(Number(range[2]), size - 1) : size - 1;
  if (start > end) {
    response.writeHead(416, { 'content-range': `bytes */${size}` });
    return response.end();
  }
  response.writeHead(206, {
    ...headers,
    'content-length': end - start + 1,
    'content-range': `bytes ${start}-${end}/${size}`,
  });
  send(start, end);
}

/** Sends the file at a path below a folder; false when there is none. */
function sendFile(request: IncomingMessage, response: ServerResponse, folder: string, path: string) {
  const file = join(folder, normalize(`/${path}`));
  if (!existsSync(file) || !statSync(file).isFile()) return false;
  sendBytes(
    request,
    response,
    types[extname(file)] ?? 'application/octet-stream',
    statSync(file).size,
    (start, end) => {
      // A player that leaves in the middle closes the file too.
      pipeline(createReadStream(file, { start, end }), response, () => {});
    },
  );
  return true;
}

const mediaFolder = resolve(import.meta.dirname, 'media');

function sendUpload(world: World, request: IncomingMessage, response: ServerResponse, path: string) {
  const sent = world.files.get(path.slice(1));
  if (sent)
    return sendBytes(request, response, sent.type, sent.bytes.length, (start, end) =>
      response.end(sent.bytes.subarray(start, end + 1)),
    );
  if (!sendFile(request, response, mediaFolder, path.replace(/^\/uploads/, ''))) refuse(404, 'Not found');
}

/** Waits, or answers in the server's place, when a test has asked for it. True when the call is answered. */
async function switched({ switches }: World, device: string, method: string, path: string, response: ServerResponse) {
  const found = switches.find(
    (one) =>
      (one.device === device || !device) &&
      (!one.method || one.method === method) &&
      (one.path.endsWith('*') ? path.startsWith(one.path.slice(0, -1)) : path === one.path),
  );
  if (!found) return false;
  found.times -= 1;
  if (found.times <= 0) switches.splice(switches.indexOf(found), 1);
  if (found.delay) await new Promise((wake) => setTimeout(wake, found.delay));
  if (found.status === undefined) return false;
  if (found.status === 0) response.destroy();
  else sendJson(response, found.status, found.body ?? { message: 'Something went wrong on our side' });
  return true;
}

const MOST_CALLS = 5000;

/** What was sent, without what must not be kept: passwords and tokens. */
const withoutSecrets = (body: object) =>
  JSON.parse(JSON.stringify(body, (key, value) => (/password|token|secret|proof/i.test(key) ? '***' : value)));

async function answerCall(world: World, request: IncomingMessage, response: ServerResponse, url: URL) {
  const method = request.method!;
  const path = url.pathname;
  const { body, files } = await readBody(request);
  const query = Object.fromEntries(url.searchParams);
  const device = String(request.headers['x-device-id'] ?? '');
  const session = world.sessionOf(String(request.headers.authorization ?? '').replace(/^Bearer /, ''), 'access');
  const me = world.person(session?.userId);
  if (path.startsWith('/test/')) {
    if (!/^(::1|(::ffff:)?127\..*)$/.test(request.socket.remoteAddress ?? '')) refuse(403, 'Only for this machine');
  } else {
    const log = {
      at: Date.now(),
      device,
      userId: me?._id ?? '',
      method,
      path,
      query,
      body: withoutSecrets(body),
      status: 0,
    };
    world.calls.push(log);
    if (world.calls.length > MOST_CALLS) world.calls.shift();
    response.on('finish', () => {
      log.status = response.statusCode;
    });
    if (await switched(world, device, method, path, response)) return;
  }
  const { address, params } = find(method, path);
  if (address.signed && (!session || !me)) refuse(401, 'Please log in');
  if (session) session.lastActiveAt = Date.now();
  const call: Call = { world, params, query, body, files, headers: request.headers, device };
  sendJson(response, 200, await address.handler({ ...call, me, session }));
}

export interface ServerOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The folder of the built web app. */
  web?: string;
  /** Answers whatever is neither a call nor a file of the server's, in place of the built web app. */
  otherwise?: (request: IncomingMessage, response: ServerResponse) => void;
}

/** The page of the app, told that it comes from a local server. */
export const localPage = (html: string) =>
  html.replace('<head>', '<head><script>plendiSettings={USE_LOCAL_SERVER:true,LOCAL_SERVER:location.origin}</script>');

function sendPage({ web, otherwise }: ServerOptions, request: IncomingMessage, response: ServerResponse, path: string) {
  if (otherwise) return otherwise(request, response);
  if (!web) return path === '/' ? sendJson(response, 200, { message: 'Plendi' }) : refuse(404, 'Not found');
  if (path !== '/' && sendFile(request, response, web, path)) return;
  // A script that is answered with a page counts as loaded, and can't be had again without a reload.
  if (extname(path) || path.startsWith('/_expo/')) refuse(404, 'Not found');
  response.writeHead(200, { 'content-type': types['.html'], 'cache-control': 'no-store' });
  response.end(localPage(readFileSync(join(web, 'index.html'), 'utf8')));
}

function addressOf({ url = '/' }: IncomingMessage) {
  return URL.canParse(url, 'http://localhost') ? new URL(url, 'http://localhost') : refuse(400, 'That is no address');
}

function decoded(path: string) {
  try {
    const text = decodeURIComponent(path);
    if (!text.includes('\0')) return text;
  } catch {
    // Refused like the other.
  }
  return refuse(400, 'That is no address');
}

/** Starts a server with a world of its own. */
export async function startServer(options: ServerOptions = {}) {
  const world = new World();
  const server = createServer(async (request, response) => {
    // Whoever asks proves who they are with a token, never with a cookie: every origin may ask.
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
    response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*');
    response.setHeader('access-control-max-age', '600');
    try {
      const url = addressOf(request);
      if (request.method === 'OPTIONS') response.writeHead(204).end();
      else if (url.pathname.startsWith('/uploads/')) sendUpload(world, request, response, decoded(url.pathname));
      else if (/^\/(apis?|test|i18n)\//.test(url.pathname)) await answerCall(world, request, response, url);
      else sendPage(options, request, response, decoded(url.pathname));
    } catch (error) {
      // Nobody waits for an answer any more, or it has begun already.
      if (response.destroyed || response.headersSent) return response.destroy();
      if (error instanceof Refusal) return sendJson(response, error.status, { message: error.message, ...error.more });
      console.error(request.method, request.url, error);
      sendJson(response, 500, { message: 'Something went wrong on our side' });
    }
  });
  const realtime = startRealtime(server, world);
  await new Promise<void>((listening, taken) => server.once('error', taken).listen(options.port ?? 0, listening));
  const url = `http://localhost:${(server.address() as AddressInfo).port}`;
  const close = () =>
    new Promise<void>((closed) => {
      void realtime.close(() => closed());
      server.closeAllConnections();
    });
  return { url, world, server, close };
}

export type LocalServer = Awaited<ReturnType<typeof startServer>>;
