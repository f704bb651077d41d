import type { Duplex } from 'node:stream';
import { act, cleanup, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { usePopups } from '#/core/tell';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { currentScreen, openScreen, press, type } from '#tests/app';
import { callDevices } from '#tests/rtc';
import { answerAlert, pressWhenFree, rest, see, tap, tapNew } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { signedInDevice } from '../../../localserver/core/testClient';
import { isIn, waits } from '../../../localserver/live/room';
import { streams } from '../../../localserver/live/streams';
import { ring } from '../../../localserver/messenger/calls';

const { world } = server;
const [layla, omar] = world.people;
const CREATE = '/apis/live/create-stream';
const own = () => streams(world).filter(({ hostId }) => hostId === layla._id);
const onAir = () => own().filter(({ status }) => status === 'live');

beforeEach(() => signIn());
afterEach(() => usePopups.setState({ alerts: [] }));

async function goLive() {
  const devices = callDevices();
  // Once it is ready, a replay that the last test left comes before this live.
  waits(world).forReplay = Infinity;
  await openScreen('CreateStream');
  await tapNew('Start Streaming');
  await see('Mute');
  const [stream] = own();
  await waitFor(() => expect(isIn(stream, layla._id)).toBe(true));
  return { ...devices, stream, path: `/apis/live/streams/${stream._id}` };
}

test('a start that fails says why and leaves no live behind, nor does one that the host walks away from', async () => {
  const refused: 'video'[] = ['video'];
  const { camera } = callDevices({ refused });
  await openScreen('CreateStream');
  await see('Camera permission denied');
  refused.pop();

  world.answerNext(CREATE, { status: 200, body: { success: false, message: 'Not today' } });
  await tapNew('Start Streaming');
  await see('Backend error: Not today');

  world.answerNext(CREATE, {
    status: 200,
    body: { success: true, token: 'worthless', data: { _id: 'a/b', channelName: 'c' } },
  });
  await tapNew('Start Streaming');
  await see('Failed to get token or start stream.');
  await waitFor(() => expect(world.callsTo('/apis/live/end-stream')).toHaveLength(1));
  expect(world.callsTo('/apis/live/streams/a%2Fb/end')).toHaveLength(1);

  const release = world.hold(CREATE);
  await tapNew('Start Streaming');
  await waitFor(() => expect(world.callsTo(CREATE)).toHaveLength(3));
  act(() => navigationRef.goBack());
  release();
  await waitFor(() => expect([own().length, onAir(), camera()]).toEqual([1, [], 'off']));
});

test('requests wait in a queue; the end is off air at once, and is summed up here when the server fails', async () => {
  const { stream, path, camera, microphone } = await goLive();
  const asking = async (name: string) => {
    // However long a busy machine takes, the press comes at once: it is meant for what lay there before.
    vi.useFakeTimers({ toFake: ['Date'] });
    const device = await signedInDevice(server, name);
    const { socket, heard } = await device.connect(device._id);
    onTestFinished(() => void socket.disconnect());
    await device.post(`${path}/seats/request`);
    const send = (event: string) => socket.emitWithAck(event, { channelName: stream.channelName });
    await send('join-live-room');
    const request = () => send('request-cohost');
    await Promise.all([request(), request()]);
    await see(world.person(device._id)!.name);
    await tap('Accept');
    vi.useRealTimers();
    await rest();
    return { socket, approved: () => heard.some(([event]) => event === 'cohost-approved') };
  };
  const aarav = await asking('aarav');
  const mei = await asking('mei');
  world.answerNext(`${path}/seats/respond`, { status: 409, body: { message: 'All seats are taken.' } });
  await tap('Accept');
  expect(await answerAlert('Could not add co-host')).toContain('All seats are taken.');
  await pressWhenFree('Accept');
  await see('Aarav Menon');
  await rest();
  await pressWhenFree('Reject');
  await waitFor(() =>
    expect([screen.queryByText('Reject'), mei.approved(), aarav.approved()]).toEqual([null, true, false]),
  );
  await screen.findByLabelText('Viewers: 2');
  mei.socket.disconnect();
  await screen.findByLabelText('Viewers: 1');

  waits(world).forReplay = 0;
  world.answerNext(`${path}/end`, { status: 500, delay: 200 });
  world.answerNext('/apis/live/end-stream', { status: 500 });
  await tap('Close');
  await answerAlert('End live?', 'End live');
  expect([camera(), microphone()]).toEqual(['off', 'off']);
  await screen.findByLabelText('Peak viewers: 2');
  // By the room's own event, as every call has failed.
  expect(stream.status).toBe('ended');
  world.answerNext(`${path}/recording`, { method: 'DELETE', status: 0 });
  await screen.findByLabelText('Delete live');
  await rest();
  await tap('Delete live');
  await see('Could not delete the live. Try again.');
  await pressWhenFree('Delete');
  await see('Live deleted');
  expect([currentScreen(), stream.recorded]).toEqual(['HomeDodovu', false]);
});

test('after a break in the network the host is back in the room before speaking, and learns who has asked meanwhile', async () => {
  const lines: Duplex[] = [];
  const before = world.events.length;
  server.server.on('upgrade', (_, line) => lines.push(line));
  const { stream } = await goLive();
  stream.asking.add(omar._id);
  await type('Say something...', 'Still there?');
  for (const line of lines) line.destroy();
  await waitFor(() => expect(isIn(stream, layla._id)).toBe(false));
  await tap('Send');
  await see(omar.name);
  const sent = () => world.events.slice(before).flatMap(({ name }) => (name.includes('-live-') ? name : []));
  const entering = ['create-live-room', 'join-live-room', 'join-live-room'];
  await waitFor(() => expect(sent()).toEqual([...entering, 'send-live-message']));
  expect([stream.status, isIn(stream, layla._id)]).toEqual(['live', true]);

  // A phone that has slept finds the break only by what is said.
  await type('Say something...', 'And now?');
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  await tap('Send');
  vi.useRealTimers();
  await waitFor(() => expect(sent().slice(4)).toEqual(['join-live-room', 'send-live-message']));
});

test.each([
  ['left before it was ready', () => tap('Decide later')],
  ['in sight when the app ended', () => (cleanup(), openScreen('HomeDodovu'))],
])('a replay that was %s is decided on before the next live', async (_, leave) => {
  const { stream } = await goLive();
  await tap('Close');
  await answerAlert('End live?', 'End live');
  await see('Decide later');
  await leave();
  await waitFor(() => expect(currentScreen()).toBe('HomeDodovu'));
  waits(world).forReplay = 0;
  // This press was meant for what stood there before.
  vi.useFakeTimers({ toFake: ['Date'] });
  act(() => navigationRef.navigate('CreateStream'));
  await tap('Delete live');
  vi.useRealTimers();
  await rest();
  const saving = `/apis/live/streams/${stream._id}/recording/save`;
  world.answerNext(saving, { status: 500 });
  await tap('Save to profile');
  await see('Decide later');
  world.answerNext(saving, { status: 504, afterwards: true });
  await tap('Save to profile');
  await see('Saved to your profile');
  await see('Start Streaming');
  expect(stream.recorded).toBe(false);
});

test('a live goes on when the app is drawn anew by night', async () => {
  const { stream, camera } = await goLive();
  const before = await screen.findByText('Mute');
  const { setPreference } = renderHook(useNightMode).result.current;
  onTestFinished(() => act(() => setPreference('system')));
  act(() => setPreference('dark'));
  await tap('Mute');
  await see('Unmute');
  expect([before.isConnected, stream.status, camera()]).toEqual([false, 'live', 'on']);
});

test('the choice of whom to invite outlasts a search', async () => {
  const { stream } = await goLive();
  await tap('Invite');
  fireEvent.click((await screen.findAllByRole('checkbox'))[0]);
  await type('Search followers', 'zzz');
  await see('No followers match that name.');
  await type('Search followers', 'rashid');
  await press('Rashid Al Shamsi');
  await tap('Invite 2');
  await see('Invited 2 people');
  expect(stream.invited.size).toBe(2);
});

test('"Home" on a screen above the live leads back to it, and to its summary', async () => {
  const { stream } = await goLive();
  const goHome = async () => {
    act(() => navigationRef.navigate('NotificationPage'));
    await see('Notifications');
    fireEvent.click(screen.getAllByLabelText('Home feed').at(-1)!);
  };
  await goHome();
  await answerAlert('End live?', 'Keep going');
  expect([currentScreen(), stream.status]).toEqual(['CreateStream', 'live']);
  await goHome();
  await answerAlert('End live?', 'End live');
  await see('Your live has ended');
});

test('another live or a call starts only when the host ends the own', async () => {
  const { stream, camera, microphone } = await goLive();
  const other = streams(world).find(({ clips }) => clips.length)!;
  act(() =>
    navigationRef.navigate('InteractiveRoom', {
      channelName: other.channelName,
      userid: layla._id,
      hosterinfo: { _id: other._id },
    }),
  );
  await answerAlert('End live?', 'Keep going');
  await waitFor(() => expect(currentScreen()).toBe('CreateStream'));

  const first = ring(world, omar, layla, 'audio');
  await waitFor(() => expect([camera(), microphone()]).toEqual(['muted', 'muted']));
  await tapNew('Answer call');
  await answerAlert('End live?', 'Keep going');
  await waitFor(() => expect([first.status, currentScreen()]).toEqual(['declined', 'CreateStream']));
  await waitFor(() => expect([stream.status, camera(), other.members.size]).toEqual(['live', 'on', 0]));

  ring(world, omar, layla, 'audio');
  await tapNew('Answer call');
  await answerAlert('End live?', 'End live');
  await waitFor(() => expect([stream.status, camera()]).toEqual(['ended', 'off']));
  expect(screen.queryByText('Your live has ended')).toBeNull();
  await rest();
  await tap('End call');
  await see('Your live has ended');
});
