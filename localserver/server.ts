import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { answerCall, sendJson } from './core/api';
import { startRealtime } from './core/realtime';
import { Refusal, refuse } from './core/request';
import { loadRooms } from './core/rooms';
import { createRouter, decoded } from './core/router';
import { sendFile, sendUpload, types } from './core/staticFiles';
import { World } from './core/world';

export interface ServerOptions {
  /** 0 takes any free port. */
  port?: number;
  /** The folder of the built web app. */
  web?: string;
  /** Answers whatever is neither a call nor a file of the server's, in place of the built web app. */
  otherwise?: (request: IncomingMessage, response: ServerResponse) => void;
}

/** All nine, unless the variable `MODULES` names some, with commas between. */
export const openModules =
  process.env.MODULES?.split(',') ??
  ['Dodovu', 'Messenger', 'Property', 'Motors', 'Classified', 'Job', 'Furniture', 'Shopping', 'Food'].map(
    (name) => `home_${name}`,
  );

/** The page of the app, told that it comes from a local server and which modules are open. */
export function localPage(html: string) {
  const settings = `USE_LOCAL_SERVER:true,LOCAL_SERVER:location.origin,MODULES:${JSON.stringify(openModules)}`;
  return html.replace('<head>', `<head><script>plendiSettings={${settings}}</script>`);
}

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

/** Starts a server with a world of its own. */
export async function startServer(options: ServerOptions = {}) {
  const rooms = await loadRooms();
  const router = createRouter(rooms);
  const world = new World();
  for (const room of rooms) room.seed?.(world);
  const server = createServer(async (request, response) => {
    // Whoever asks proves who they are with a token, never with a cookie: every origin may ask.
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-methods', 'GET, POST, PUT, PATCH, DELETE');
    response.setHeader('access-control-allow-headers', request.headers['access-control-request-headers'] ?? '*');
    response.setHeader('access-control-expose-headers', 'Date');
    response.setHeader('access-control-max-age', '600');
    try {
      const url = addressOf(request);
      if (request.method === 'OPTIONS') response.writeHead(204).end();
      else if (url.pathname.startsWith('/uploads/')) sendUpload(world, request, response, decoded(url.pathname));
      else if (router.owns(url.pathname)) await answerCall(world, router, request, response, url);
      else sendPage(options, request, response, decoded(url.pathname));
    } catch (error) {
      // Nobody waits for an answer any more, or it has begun already.
      if (response.destroyed || response.headersSent) return response.destroy();
      if (error instanceof Refusal) return sendJson(response, error.status, { message: error.message, ...error.more });
      console.error(request.method, request.url, error);
      sendJson(response, 500, { message: 'Something went wrong on our side' });
    }
  });
  // On a busy machine an idle connection would be closed just as the next call goes out on it.
  server.keepAliveTimeout = 0;
  const realtime = startRealtime(server, world, router, rooms);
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
