import { startServer } from '../../localserver/server';

/** The local server of this test file, with a world of its own. The app is pointed at it before it loads. */
export const server = await startServer();

globalThis.plendiSettings = { USE_LOCAL_SERVER: true, LOCAL_SERVER: server.url };
