import { PASSWORD } from '../localserver/core/people';
import { startServer } from '../localserver/server';
import { buildWeb } from './web';

const metro = process.argv.includes('--dev') ? await (await import('./hotReload')).startMetro() : undefined;
const options = metro ?? { web: buildWeb() };

// The same port each time, so that an open page finds the server again; any free one when it is taken.
const port = Number(process.env.PORT) || 4100;
const server = await startServer({ ...options, port }).catch(() => startServer({ ...options, port: 0 }));
if (metro) server.server.on('upgrade', metro.upgrade);

console.log(`
  Plendi runs at ${server.url}

  Log in with    layla@plendi.example
  Password       ${PASSWORD}

  Ctrl+C ends it. What was posted is gone then.
`);
