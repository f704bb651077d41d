import { startServer } from '../localserver/server';

/**
 * Starts a local server and points the app at it. Call it before anything of the app is imported, then import what is
 * tested with `await import(…)`.
 */
export async function localApp() {
  const server = await startServer();
  globalThis.plendiSettings = { USE_LOCAL_SERVER: true, LOCAL_SERVER: server.url };
  return server;
}
