import { spawn } from 'node:child_process';
import { type IncomingMessage, request, type ServerResponse } from 'node:http';
import { connect, createServer } from 'node:net';
import type { Duplex } from 'node:stream';
import { localPage } from '../localserver/server';

const freePort = () =>
  new Promise<number>((found) => {
    const probe = createServer().listen(0, () => {
      const { port } = probe.address() as { port: number };
      probe.close(() => found(port));
    });
  });

/** Starts Metro behind the local server: pages and scripts come from it, and changes show at once. */
export async function startMetro() {
  const port = await freePort();
  const host = `localhost:${port}`;
  const metro = spawn('node_modules/.bin/expo', ['start', '--port', String(port)], {
    stdio: ['ignore', 'inherit', 'inherit'],
    // With CI set it would watch nothing.
    env: { ...process.env, CI: '0', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  process.on('exit', () => metro.kill());

  function otherwise(from: IncomingMessage, to: ServerResponse) {
    const asked = request(
      {
        host: '127.0.0.1',
        port,
        path: from.url,
        method: from.method,
        headers: { ...from.headers, host, 'accept-encoding': 'identity' },
      },
      (answer) => {
        const isPage = answer.headers['content-type']?.startsWith('text/html');
        if (!isPage) {
          to.writeHead(answer.statusCode ?? 502, answer.headers);
          return answer.pipe(to);
        }
        const chunks: Buffer[] = [];
        answer.on('data', (chunk: Buffer) => chunks.push(chunk));
        answer.on('end', () =>
          to
            .writeHead(answer.statusCode ?? 502, { 'content-type': 'text/html' })
            .end(localPage(Buffer.concat(chunks).toString())),
        );
      },
    );
    asked.on('error', () =>
      to.writeHead(503, { refresh: '1', 'content-type': 'text/plain' }).end('The app is being built…'),
    );
    from.pipe(asked);
  }

  /** Metro's own connections, which tell the page what changed. */
  function upgrade(from: IncomingMessage, socket: Duplex, head: Buffer) {
    if (from.url?.startsWith('/socket.io/')) return;
    const up = connect(port, '127.0.0.1', () => {
      const headers = Object.entries({ ...from.headers, host, origin: `http://${host}` });
      up.write(
        `GET ${from.url} HTTP/1.1\r\n${headers.map(([name, value]) => `${name}: ${value}`).join('\r\n')}\r\n\r\n`,
      );
      up.write(head);
      socket.pipe(up).pipe(socket);
    });
    up.on('error', () => socket.destroy());
    socket.on('error', () => up.destroy());
  }
  return { otherwise, upgrade };
}
