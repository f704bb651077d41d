import { startServer } from '../localserver/server';
import { PASSWORD } from '../localserver/people';
import { buildWeb } from './web';

// The same port each time, so that a reload finds the server again; any free one when it is taken.
const port = Number(process.env.PORT) || 4100;
const dev = process.argv.includes('--dev');

const options = dev ? { otherwise: await (await import('./hotReload')).startMetro() } : { web: buildWeb() };
const server = await startServer({ ...options, port }).catch(() => startServer({ ...options, port: 0 }));

console.log(`
  Plendi runs at ${server.url}

  Log in with    layla@plendi.example
  Password       ${PASSWORD}

  Ctrl+C ends it. What was posted is gone then.
`);
