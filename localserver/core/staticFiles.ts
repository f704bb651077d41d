import { createReadStream, existsSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, resolve } from 'node:path';
import { pipeline } from 'node:stream';
import { refuse } from './request';
import type { World } from './world';

export const types: Record<string, string> = {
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
  '.pdf': 'application/pdf',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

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
export function sendFile(request: IncomingMessage, response: ServerResponse, folder: string, path: string) {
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

const mediaFolder = resolve(import.meta.dirname, '../media');

export function sendUpload(world: World, request: IncomingMessage, response: ServerResponse, path: string) {
  const sent = world.files.get(path.slice(1));
  if (sent)
    return sendBytes(request, response, sent.type, sent.bytes.length, (start, end) =>
      response.end(sent.bytes.subarray(start, end + 1)),
    );
  // The shop's pictures are asked for under folders of their own, and are the same files as everybody's.
  const file = path.replace(/^\/uploads(\/(products|slider|brand)\/optimized)?/, '');
  if (!sendFile(request, response, mediaFolder, file)) refuse(404, 'Not found');
}
