// @vitest-environment node
import { request } from 'node:http';
import { afterAll, expect, test } from 'vitest';
import { startServer } from './server';

const server = await startServer();
afterAll(server.close);

/** Sends a path as it stands; `fetch` would tidy it up first. */
const raw = (path: string, headers = {}) =>
  new Promise<{ status: number; range?: string; text: string }>((done, failed) => {
    request(server.url, { path, headers }, (response) => {
      let text = '';
      response
        .setEncoding('latin1')
        .on('data', (part) => {
          text += part;
        })
        .on('end', () => done({ status: response.statusCode!, range: response.headers['content-range'], text }));
    })
      .on('error', failed)
      .end();
  });

test.each([
  ['/uploads/../people.ts', 404],
  ['/uploads/..%2f..%2fpackage.json', 404],
  ['/uploads/%2e%2e/%2e%2e/package.json', 404],
  ['/uploads/people/1.jpg/more', 404],
  ['/uploads/%', 400],
  ['/uploads/a%00b', 400],
  ['//', 400],
  ['/apis/auth/verifyToken', 401],
  ['/apis/auth/login', 405],
  ['/apis/nothing', 404],
])('%s is answered %i', async (path, status) => {
  expect((await raw(path)).status).toBe(status);
});

test.each([
  [undefined, 200, undefined, '0123456789'],
  ['bytes=2-4', 206, 'bytes 2-4/10', '234'],
  ['bytes=7-', 206, 'bytes 7-9/10', '789'],
  ['bytes=-2', 206, 'bytes 8-9/10', '89'],
  ['bytes=5-99', 206, 'bytes 5-9/10', '56789'],
  ['bytes=10-', 416, 'bytes */10', ''],
])('range %s of a file', async (range, status, contentRange, text) => {
  server.world.files.set('uploads/digits.txt', { type: 'text/plain', bytes: Buffer.from('0123456789') });
  const answer = await raw('/uploads/digits.txt', range && { range });
  expect(answer).toEqual({ status, range: contentRange, text });
});

test('broken bodies are refused, and a caller that hangs up harms nobody', async () => {
  const post = (type: string, body: string) =>
    fetch(`${server.url}/apis/auth/login`, { method: 'POST', headers: { 'content-type': type }, body }).then(
      (answer) => answer.status,
    );
  expect(await post('application/json', '{"email":')).toBe(400);
  expect(await post('application/json', 'null')).toBe(400);
  expect(await post('multipart/form-data; boundary=x', 'no form')).toBe(400);
  await new Promise((gone) => {
    const half = request(`${server.url}/apis/auth/login`, { method: 'POST', headers: { 'content-length': 100 } });
    half.on('error', gone).write('{');
    setTimeout(() => half.destroy(new Error('hung up')), 20);
  });
  expect(await post('application/json', '{}')).toBe(400);
});
