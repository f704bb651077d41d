import { afterAll, expect, test } from 'vitest';
import { deviceOf } from '../core/testClient';
import { startServer } from '../server';
import { deliver } from './messages';

const server = await startServer();
const { world } = server;
afterAll(() => server.close());

async function user(name: string) {
  const device = deviceOf(server, name);
  const { token } = await device.login(`${name}@plendi.example`);
  return { ...device, token, person: world.findByLogin(`${name}@plendi.example`)! };
}

const [layla, hessa, stranger] = await Promise.all(['layla', 'hessa', 'priya'].map(user));

test('only the author edits, in time, and deletes for everyone; who is not in the chat does nothing', async () => {
  const message = deliver(world, layla.person, hessa.person, { text: 'At six' });
  const path = `/apis/messaging/messages/${message._id}`;
  const report = { targetType: 'message', targetId: message._id, reason: 'Spam or scam' };
  const answers = [
    await stranger.post(`${path}/react`, { emoji: '👍' }),
    await stranger.post('/apis/safety/report', report),
    await stranger.call('DELETE', path, { scope: 'me' }),
    await hessa.call('PUT', path, { text: 'Never' }),
    await hessa.call('DELETE', path, { scope: 'everyone' }),
    await hessa.post('/apis/safety/report', report),
    await layla.call('PUT', path, { text: 'At seven' }),
  ];
  expect(answers.map(({ status }) => status)).toEqual([404, 404, 404, 403, 403, 200, 200]);

  const react = async (who: typeof layla) => (await who.post(`${path}/react`, { emoji: '❤️' })).data.reactions;
  expect([await react(hessa), await react(layla), await react(hessa)].map(([{ count }]) => count)).toEqual([1, 2, 1]);

  message.createdAt = new Date(Date.now() - 900_000).toISOString();
  expect((await layla.call('PUT', path, { text: 'At eight' })).status).toBe(403);
  await layla.call('DELETE', path, { scope: 'everyone' });
  expect(message).toMatchObject({ text: 'At seven', deleted: true });
});

test('a program is rejected, and a web page is only ever a download', async () => {
  const body = new FormData();
  body.append('file', new File(['MZ'], 'gift.exe'));
  body.append('file', new File(['<script></script>'], 'page.html', { type: 'text/html' }));
  const headers = { authorization: `Bearer ${layla.token}` };
  const answer = await fetch(`${server.url}/apis/messaging/attachments`, { method: 'POST', headers, body });
  const { attachments, rejected } = (await answer.json()) as any;
  expect(rejected).toEqual([{ reason: 'gift.exe is a program' }]);
  const page = await fetch(`${server.url}/${attachments[0].url}`);
  expect(page.headers.get('content-type')).toBe('application/octet-stream');
});
