/*
 * Carries one HTTP call from its body to its answer: it looks up the session by the bearer token,
 * logs the call, and runs the handler that the router finds. Outside /test/, a switch set for the
 * device may delay the call or answer it before the handler runs. One marked `afterwards` acts
 * only once the handler has done its work, so the change is stored even if the caller sees a
 * failure.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { readBody } from './body';
import { type Call, refuse, type SignedCall } from './request';
import type { Router } from './router';
import type { Switch, World } from './world';

export function sendJson(response: ServerResponse, status: number, body: unknown) {
  const text = JSON.stringify(body === undefined ? {} : body);
  response.writeHead(status, { 'content-type': 'application/json', 'cache-control': 'no-store' });
  response.end(text);
}

/** Waits, or answers in the server's place, when a test has asked for it. True when the call is answered. */
async function switched(found: Switch, response: ServerResponse) {
  if (found.until) await found.until;
  if (found.delay) await new Promise((wake) => setTimeout(wake, found.delay));
  if (found.status === undefined) return false;
  // Status 0 stands for a lost connection: the socket is closed and the caller gets no status at
  // all.
  if (found.status === 0) response.destroy();
  else if (found.page !== undefined) response.writeHead(found.status, { 'content-type': 'text/html' }).end(found.page);
  else sendJson(response, found.status, found.body ?? { message: 'Something went wrong on our side' });
  return true;
}

const MOST_CALLS = 5000;

/** What was sent, without what must not be kept: passwords and tokens. */
const withoutSecrets = (body: unknown) =>
  JSON.parse(JSON.stringify(body, (key, value) => (/password|token|secret|proof/i.test(key) ? '***' : value)));

export async function answerCall(
  world: World,
  router: Router,
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
) {
  const method = request.method!;
  const path = url.pathname;
  const { body, files } = await readBody(request);
  const query = Object.fromEntries(url.searchParams);
  const device = String(request.headers['x-device-id'] ?? '');
  const session = world.sessionOf(String(request.headers.authorization ?? '').replace(/^Bearer /, ''), 'access');
  const me = world.person(session?.userId);
  let found: Switch | undefined;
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
      body: withoutSecrets(body ?? {}),
      status: 0,
    };
    world.calls.push(log);
    if (world.calls.length > MOST_CALLS) world.calls.shift();
    // The entry is stored before the handler runs, so its status stays 0 until the answer is sent,
    // and for good when the connection is destroyed.
    response.on('finish', () => {
      log.status = response.statusCode;
    });
    found = world.takeSwitch(device, path, method);
    if (found && !found.afterwards && (await switched(found, response))) return;
  }
  const { route, params } = router.find(method, path);
  if (route.signed && (!session || !me)) refuse(401, 'Please log in');
  if (session) session.lastActiveAt = Date.now();
  // A POST without a body gets `{}`, not its query, so a schema reports the missing fields.
  const input = body ?? (['GET', 'DELETE'].includes(method) ? query : {});
  const call: Call = { world, params, query, input, files, headers: request.headers, device };
  const answer = await route.handler({ ...call, me, session } as SignedCall);
  if (!found?.afterwards) return sendJson(response, 200, answer ?? {});
  // What it holds may change while it waits.
  const held = JSON.parse(JSON.stringify(answer ?? {}));
  if (!(await switched(found, response))) sendJson(response, 200, found.spoil ? found.spoil(held) : held);
}
