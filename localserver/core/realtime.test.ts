// @vitest-environment node
import { io } from 'socket.io-client';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { startServer } from '../server';
import { deviceOf } from './testClient';

/**
 * Started here already, so that the hook before the first test has a server to close and the
 * variables never need an undefined type.
 */
let server = await startServer();
let layla = deviceOf(server, 'layla');
let omar = deviceOf(server, 'omar');
/**
 * Both ids are filled by the logins in `beforeEach`; they are still empty while the tests are
 * being declared.
 */
let laylaId = '';
let omarId = '';

// Each test gets a newly started server and two devices that have just logged in. The last server
// is left for `afterAll` to close.
beforeEach(async () => {
  await server.close();
  server = await startServer();
  layla = deviceOf(server, 'layla');
  omar = deviceOf(server, 'omar');
  laylaId = (await layla.login('layla@plendi.example')).usersdata._id;
  // This person is seeded without an e-mail address, so the login goes by mobile number.
  omarId = (await omar.login('+971501234567')).usersdata._id;
});
afterAll(() => server.close());

/** The browser's stand-in for the push service. */
async function pushesOf(device: string) {
  // The server files the page under `auth.device`, so the name has to be the one the device logged
  // in with. `forceNew` gives the page a connection of its own.
  const socket = io(`${server.url}/pushes`, { transports: ['websocket'], forceNew: true, auth: { device } });
  const pushes: any[] = [];
  // The list is handed back while it still grows, which is why the tests wait on it with
  // `vi.waitFor`.
  socket.on('push', (push) => pushes.push(push));
  // Until the page is connected the server has no way to reach it, and `push` silently skips a
  // device without a page.
  await new Promise<void>((connected) => socket.on('connect', connected));
  return pushes;
}

test('only the holder of a valid token is let in', async () => {
  // The token is valid here but the id asked for is another person's; below, the id is right and
  // the token has expired. Both refusals start with the same word.
  await expect(layla.connect(omarId)).rejects.toThrow(/^unauthorized/);
  await layla.post('/test/expire-tokens');
  await expect(layla.connect(laylaId)).rejects.toThrow(/^unauthorized/);
  // A refused socket never gets as far as `world.connections`.
  expect((await layla.get('/test/connections?user=layla@plendi.example')).data).toEqual({ connections: 0 });
});

test('everybody learns who is online', async () => {
  const first = await layla.connect(laylaId);
  const second = await omar.connect(omarId);
  await vi.waitFor(() => expect(first.heard.at(-1)).toEqual(['onlineUsers', [laylaId, omarId]]));
  second.socket.close();
  await vi.waitFor(() => expect(first.heard.at(-1)).toEqual(['onlineUsers', [laylaId]]));
  // The last thing heard already equals the expected list, so without emptying it the check below
  // would pass before any answer came.
  first.heard.length = 0;
  first.socket.emit('getOnlineUsers');
  await vi.waitFor(() => expect(first.heard).toEqual([['onlineUsers', [laylaId]]]));
});

test('a notification reaches the list, the open connection and the registered phone, unless it is unwanted', async () => {
  const { heard } = await omar.connect(omarId);
  const pushes = await pushesOf('omar');
  // `push` passes over sessions that have no `fcmtoken`, so this has to come before the
  // notification.
  await omar.post('/apis/notification/register-token', { userId: omarId, fcmtoken: 'token' });
  const follow = { to: omarId, actor: laylaId, type: 'follow' };
  await layla.post('/test/notify', follow);
  await vi.waitFor(() =>
    expect(heard.at(-1)).toMatchObject([
      'notification',
      { type: 'follow', read: false, actor: { name: 'Layla Haddad' } },
    ]),
  );
  // An array has to match in length too, so this also shows that one push came and not two.
  // `recipientId` is added by `push` itself.
  await vi.waitFor(() =>
    expect(pushes).toMatchObject([
      {
        how: 'arrive',
        data: { type: 'follow', title: 'Layla Haddad', body: 'started following you.', recipientId: omarId },
      },
    ]),
  );
  expect((await omar.get('/apis/notification/unread-count')).data.unread).toBe(1);

  const [row] = (await omar.get('/apis/notification/?page=1&limit=30')).data.notifications;
  expect(pushes[0].data.notificationId).toBe(row._id);
  await omar.post('/apis/notification/read', { ids: [row._id] });
  expect((await omar.get('/apis/notification/?unread=true')).data.notifications).toEqual([]);

  // Only the preference that was sent changes; `likes` keeps its value.
  expect((await omar.call('PUT', '/apis/notification/preferences', { follows: false })).data.preferences).toMatchObject(
    { follows: false, likes: true },
  );
  await layla.post('/test/notify', follow);
  // The one row is the earlier follow, now read: the second one was not even stored.
  expect((await omar.get('/apis/notification/')).data.notifications).toHaveLength(1);
});

test('the first person has a notification of every kind, in pages', async () => {
  const first = (await layla.get('/apis/notification/?page=1&limit=30')).data;
  const second = (await layla.get('/apis/notification/?page=2&limit=30')).data;
  // With 30 rows a page, this means more than 30 and at most 60 notifications.
  expect([first.hasMore, second.hasMore]).toEqual([true, false]);
  const types = [...first.notifications, ...second.notifications].map((row) => row.type);
  // No type may occur twice, so the set is as large as the list.
  expect(new Set(types).size).toBe(types.length);
  expect(types).toEqual(
    expect.arrayContaining(['like', 'group_request', 'call_missed', 'login_alert', 'payment_failed']),
  );
});

test('a message is pushed only where the app is not in front', async () => {
  const { heard, socket } = await omar.connect(omarId);
  const pushes = await pushesOf('omar');
  await omar.post('/apis/notification/register-token', { userId: omarId, fcmtoken: 'token' });
  // The app reports its presence only after it has connected.
  await layla.post('/test/message', { from: laylaId, to: omarId, text: 'Early?' });
  await omar.post('/apis/messaging/presence', { state: 'active' });
  await layla.post('/test/message', { from: laylaId, to: omarId, text: 'Coffee?' });
  await vi.waitFor(() =>
    expect(heard.at(-1)).toMatchObject([
      'receiveMessage',
      { messages: { text: 'Coffee?', msgByUserId: laylaId }, senderName: 'Layla Haddad' },
    ]),
  );
  await omar.post('/apis/messaging/presence', { state: 'background' });
  await layla.post('/test/message', { from: laylaId, to: omarId, text: 'Now?' });
  // One push in all: neither 'Early?', sent before any presence report, nor 'Coffee?', sent while
  // active, was pushed.
  await vi.waitFor(() => expect(pushes).toHaveLength(1));
  expect(pushes[0].data).toMatchObject({ type: 'message', actorId: laylaId, body: 'Now?' });

  // A report that comes after its connection has closed holds no push back.
  socket.disconnect();
  // The server notices the closed socket a little later. Reporting 'active' sooner would meet a
  // connection that still counts as open.
  await vi.waitFor(() => expect(server.world.online()).toEqual([]));
  await omar.post('/apis/messaging/presence', { state: 'active' });
  await layla.post('/test/message', { from: laylaId, to: omarId, text: 'Gone?' });
  await vi.waitFor(() => expect(pushes.map(({ data }) => data.body)).toEqual(['Now?', 'Gone?']));

  const author = await layla.connect(laylaId);
  await omar.post('/apis/messaging/receipts/delivered');
  // All four messages are reported at once, including those that had already gone out over the
  // socket: only the receipt marks them delivered.
  await vi.waitFor(() =>
    expect(author.heard.at(-1)).toMatchObject(['messagesDelivered', { messageIds: Array(4).fill(expect.any(String)) }]),
  );
});

test('a call rings until it is declined', async () => {
  const caller = await layla.connect(laylaId);
  const { call } = (await layla.post('/test/call', { from: laylaId, to: omarId, kind: 'video' })).data;
  expect((await omar.get('/apis/messaging/calls/active')).data).toMatchObject({
    active: true,
    call: { _id: call._id, status: 'ringing', kind: 'video', caller: { _id: laylaId } },
  });
  // The caller can't decline the call; the person being called can.
  expect((await layla.post(`/apis/messaging/calls/${call._id}/decline`)).status).toBe(403);
  await omar.post(`/apis/messaging/calls/${call._id}/decline`);
  await vi.waitFor(() => expect(caller.heard.at(-1)).toEqual(['callEnded', { callId: call._id, status: 'declined' }]));
  expect((await omar.get('/apis/messaging/calls/active')).data).toEqual({ active: false });
});

test('switches hold for the device that set them', async () => {
  const path = '/apis/notification/unread-count';
  await layla.post('/test/switch', { path: '/apis/notification/*', status: 500, times: 2 });
  expect((await omar.get(path)).status).toBe(200);
  expect((await layla.get(path)).status).toBe(500);
  // One of the two failures is still unused. Removing the switch is what makes the next call
  // succeed.
  await layla.call('DELETE', '/test/switch');
  expect((await layla.get(path)).status).toBe(200);
  await layla.post('/test/switch', { path, status: 0 });
  await expect(layla.get(path)).rejects.toThrow();
  await layla.post('/test/switch', { path, delay: 60 });
  const asked = Date.now();
  expect((await layla.get(path)).status).toBe(200);
  // A little under the 60 asked for, to leave room for the rounding of timers and clock.
  expect(Date.now() - asked).toBeGreaterThan(50);
  const { calls } = (await layla.get(`/test/calls?path=${path}&device=layla`)).data;
  // The other device's call is filtered out, and the call that got no answer is listed with status
  // 0.
  expect(calls.map((call: any) => call.status)).toEqual([500, 200, 0, 200]);
  const logins = (await layla.get('/test/calls?path=/apis/auth/login')).data.calls;
  expect(logins[0].body).toEqual({ email: 'layla@plendi.example', password: '***' });
});

test('pushes are handed to a device, or wait for the app to start', async () => {
  // No page is open for this device yet, so there is nobody to hand the push to.
  expect((await layla.post('/test/push', { data: { type: 'live_link' } })).status).toBe(409);
  await layla.post('/test/push', { how: 'launch', data: { type: 'live_link' } });
  expect((await layla.get('/test/launch')).data.push.data).toEqual({ type: 'live_link' });
  // A launch push is given out once; asking again finds nothing.
  expect((await layla.get('/test/launch')).data).toEqual({});
  const pushes = await pushesOf('layla');
  // The number 5 arrives as the text '5', because `newPush` turns each value into a string.
  await layla.post('/test/push', { how: 'press', data: { type: 'message', sentAt: 5 } });
  await vi.waitFor(() => expect(pushes).toMatchObject([{ how: 'press', data: { type: 'message', sentAt: '5' } }]));
});
