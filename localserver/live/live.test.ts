/*
 * Tests live rooms and coin purchases against one running server, with three signed-in people.
 * `goLive` opens a stream for the host, and its `enter` brings a device into the room over a
 * socket. All tests share the server's world, so a block or a shortened wait set by one still
 * holds in the next.
 */
import { afterAll, expect, onTestFinished, test } from 'vitest';
import { signedInDevice } from '../core/testClient';
import { block } from '../profile/relations';
import { gifts } from '../reels/gifts';
import { startServer } from '../server';
import { waits } from './room';
import { sell } from './store';

const server = await startServer();
afterAll(() => server.close());
const { world } = server;
const [host, viewer, stranger] = await Promise.all(
  ['layla', 'aarav', 'mei'].map((name) => signedInDevice(server, name)),
);
type Device = typeof host;

async function goLive() {
  const { _id, channelName } = (await host.post('/apis/live/create-stream')).data.data;
  const enter = async (device: Device) => {
    const { socket, heard } = await device.connect(device._id);
    onTestFinished(() => void socket.disconnect());
    // Resolves with the server's acknowledgement, so a test can check a refusal or rely on the
    // event having been answered.
    const send = (event: string, payload?: object) => socket.emitWithAck(event, { channelName, ...payload });
    // Every device claims to be the host here, the viewer too. The refusals below thus also show
    // that the claim gives no rights.
    await send('join-live-room', { role: 'host' });
    // Filters anew at each call, so polling sees events that arrived since.
    return { socket, send, heard: (name: string) => heard.filter(([event]) => event === name).map(([, one]) => one) };
  };
  return { path: `/apis/live/streams/${_id}`, channelName, enter };
}

test('only the host rules a room, only a seat lets one send, and nobody speaks under another name', async () => {
  const { path, channelName, enter } = await goLive();
  const [atHost, atViewer] = [await enter(host), await enter(viewer)];
  const seat = { targetId: viewer._id, action: 'approve' };
  // Fetches a new token each time, because the right to send is read from the token's claims.
  const sends = async () => world.claims((await viewer.get(`${path}/token`)).data.token, 'rtc')?.sends;

  // With a request open, the 403 for 'seats/respond' can only be about who is answering it.
  await viewer.post(`${path}/seats/request`);
  for (const action of ['end', 'seats/respond', 'invite', 'recording/start', 'recording/save'])
    expect([action, (await viewer.post(`${path}/${action}`, seat)).status]).toEqual([action, 403]);
  for (const event of ['end-live-room', 'accept-cohost', 'create-live-room'])
    expect(await atViewer.send(event, { user: { _id: viewer._id } })).toMatchObject({ success: false });
  // Even the host is refused: this event announces a seat that was already given, and giving it
  // takes the 'seats/respond' route.
  expect(await atHost.send('accept-cohost', { user: { _id: viewer._id } })).toMatchObject({ success: false });
  expect(await sends()).toBe(false);
  await host.post(`${path}/seats/respond`, seat);
  expect(await sends()).toBe(true);
  await viewer.post(`${path}/seats/leave`);
  // The approval used up the request, so after the viewer leaves, a second approval finds nothing
  // to answer.
  expect([await sends(), (await host.post(`${path}/seats/respond`, seat)).status]).toEqual([false, 404]);

  // The message claims to come from Layla, but must arrive under the name of the person who sent
  // it.
  await atViewer.send('send-live-message', { message: { text: 'Hi', sender: { _id: host._id, name: 'Layla' } } });
  await expect.poll(() => atHost.heard('live-message')).toMatchObject([{ sender: { name: 'Aarav Menon' } }]);

  block(world, host._id, stranger._id);
  const atStranger = await enter(stranger);
  expect(atStranger.heard('viewer-count-updated')).toEqual([]);
  expect((await stranger.get(`/apis/live/get-token?channelName=${channelName}`)).status).toBe(403);
  expect((await stranger.post(`${path}/gift`, { giftId: gifts[0]._id })).status).toBe(403);
});

test('a host who stays away ends the live, and whoever comes later hears so and pays nothing', async () => {
  const { path, enter } = await goLive();
  const [atHost, atViewer] = [await enter(host), await enter(viewer)];
  // Has to come before the disconnect, since the wait is read when the host's timer is set.
  waits(world).forHost = 0;
  atHost.socket.disconnect();
  await expect.poll(() => atViewer.heard('live-ended')).toHaveLength(1);
  expect((await enter(viewer)).heard('live-ended')).toHaveLength(1);
  expect((await viewer.post(`${path}/gift`, { giftId: gifts[0]._id })).status).toBe(410);
  // Ending once more still gives the summary. The peak is 1 because the host doesn't count as a
  // viewer.
  expect((await host.post(`${path}/end`)).data.summary).toMatchObject({ peakViewers: 1, giftCoins: 0 });
});

test('a purchase is credited once, to one person, with the coins of what was really bought', async () => {
  const buyer = world.person(viewer._id)!;
  buyer.coins = 0;
  const { purchaseToken } = sell(world, viewer.id, 'coins_100');
  // The order matters: the refused attempts must leave the purchase open for the one that
  // succeeds, and only after that can the buyer get 409 and another person 410.
  const attempts: [Device, object, number][] = [
    [viewer, { purchaseToken: 'made up' }, 400],
    [viewer, { productId: 'coins_14000' }, 400],
    [viewer, { userId: host._id }, 403],
    [viewer, {}, 200],
    [viewer, {}, 409],
    [stranger, {}, 410],
  ];
  for (const [device, more, status] of attempts) {
    const answer = await device.post('/apis/monetisation/iap/verify', {
      productId: 'coins_100',
      purchaseToken,
      ...more,
    });
    expect([more, answer.status]).toEqual([more, status]);
  }
  expect(buyer.coins).toBe(100);
});
