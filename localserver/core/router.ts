import { type Events, refuse, type Routes } from './request';
import type { LoadedFile } from './rooms';

export interface Route {
  method: string;
  /** The path between its slashes. */
  segments: string[];
  signed: boolean;
  handler: Routes[string];
}

/** A path whatever its parameters are named. "~" sorts last: a word in a place goes before a ":name" there. */
const patternOf = ({ segments }: Route) => segments.map((segment) => segment.replace(/^:.*/, '~')).join('/');

const segmentsOf = (path: string) => path.split('/').filter(Boolean);

/** All routes and events of the rooms. Throws when one has two handlers: only one of them would ever run. */
export function createRouter(files: LoadedFile[]) {
  const routes: Route[] = [];
  const events = new Map<string, Events[string]>();
  const owners = new Map<string, string>();
  const claim = (key: string, owner: string) => {
    if (owners.has(key)) throw new Error(`Handled twice: ${owners.get(key)} and ${owner}`);
    owners.set(key, owner);
  };

  for (const { file, ...tables } of files) {
    for (const [table, signed] of [
      [tables.routes, true],
      [tables.openRoutes, false],
    ] as const) {
      for (const [name, handler] of Object.entries(table ?? {})) {
        if (!/^(GET|POST|PUT|PATCH|DELETE) \/\w[^\s?]*$/.test(name))
          throw new Error(`"${name}" in ${file} is not "METHOD /path"`);
        const [method, path] = name.split(' ');
        const route = { method, segments: segmentsOf(path), signed, handler };
        claim(`${method} ${patternOf(route)}`, `"${name}" in ${file}`);
        routes.push(route);
      }
    }
    for (const [name, handler] of Object.entries(tables.events ?? {})) {
      claim(`event ${name}`, `event "${name}" in ${file}`);
      events.set(name, handler);
    }
  }
  routes.sort((a, b) => (patternOf(a) < patternOf(b) ? -1 : 1));
  const prefixes = new Set(['api', ...routes.map(({ segments }) => segments[0])]);

  function find(method: string, path: string) {
    const sent = segmentsOf(path);
    const matching = routes.filter(
      ({ segments }) =>
        segments.length === sent.length &&
        segments.every((segment, index) => segment.startsWith(':') || segment === sent[index]),
    );
    const route = matching.find((one) => one.method === method);
    if (!route) refuse(matching.length ? 405 : 404, matching.length ? 'Method not allowed' : 'Not found');
    const params = route.segments.flatMap((segment, index) =>
      segment.startsWith(':') ? [[segment.slice(1), decoded(sent[index])]] : [],
    );
    return { route, params: Object.fromEntries(params) as Record<string, string> };
  }

  /** Whether a path is a call, and no page or file of the web app. */
  const owns = (path: string) => prefixes.has(segmentsOf(path)[0]);

  return { routes, events, find, owns };
}

export type Router = ReturnType<typeof createRouter>;

export function decoded(path: string) {
  try {
    const text = decodeURIComponent(path);
    if (!text.includes('\0')) return text;
  } catch {
    // Refused like the other.
  }
  return refuse(400, 'That is no address');
}
