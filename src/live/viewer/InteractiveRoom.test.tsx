import { act, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { usePopups } from '#/core/tell';
import { currentScreen, openScreen, press, type } from '#tests/app';
import { callDevices, joinChannel } from '#tests/rtc';
import { answerAlert, rest, see, tap, tapNew, tapTwice } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { rtcMembers } from '../../../localserver/core/rtc';
import { endStream, tellRoom } from '../../../localserver/live/room';
import { streams } from '../../../localserver/live/streams';
import { ring } from '../../../localserver/messenger/calls';

const { world } = server;
const [layla, omar] = world.people;
const [stream] = streams(world);
const path = `/apis/live/streams/${stream._id}`;
const inChannel = () => rtcMembers(world, stream.channelName).length;

beforeEach(() => signIn());
afterEach(() => usePopups.setState({ alerts: [] }));

async function watch() {
  await openScreen('ListofLive');
  await tap('Watch live');
  await see('215 watching');
  await waitFor(() => expect([screen.queryByText('Connecting to host...'), inChannel()]).toEqual([null, 1]));
}

function approve() {
  stream.seats.add(layla._id);
  tellRoom(stream, 'cohost-approved', { _id: layla._id });
}

async function takeSeat() {
  await tap('Request');
  await see('Request Sent');
  await tap('OK');
  approve();
  await see('You are now a Co-host! Your video is starting.');
  expect(screen.queryByText('Request Sent')).toBeNull();
  await tap('OK');
}

test('a list that fails says so; a gift whose answer is lost is counted, and too few coins lead to the wallet', async () => {
  world.answerNext('/apis/live/get-live-stream', { status: 404 });
  await openScreen('ListofLive');
  await see("Couldn't load live streams");
  await tap('Refresh');
  await tap('Watch live');
  await see('215 watching');

  await tap('Send a gift');
  await see('Pearl');
  await rest();
  world.answerNext(`${path}/gift`, { status: 0, afterwards: true });
  await press('Pearl');
  await answerAlert('Could not send that gift');
  await screen.findByLabelText(`Your coins: ${layla.coins}`);
  layla.coins = 0;
  await press('Rose');
  await answerAlert('Not enough coins', 'Not now');
  tellRoom(stream, 'gift-error', { message: 'Not enough coins' });
  await tapTwice('OK', 'Rose🪙 1');
  await tap('Recharge');
  await see('Balance: 0');
  act(() => navigationRef.goBack());
  await type('Say something…', 'Back again');
  await tap('Send');
  await see(/Back again/);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a viewer who leaves a call with Back watches on, and is asked nothing', async () => {
  callDevices();
  await watch();
  const call = ring(world, omar, layla, 'audio');
  await tapNew('Answer call');
  await waitFor(() => expect([call.status, inChannel()]).toEqual(['active', 0]));
  act(() => navigationRef.goBack());
  await waitFor(() => expect([currentScreen(), inChannel()]).toEqual(['InteractiveRoom', 1]));
  expect([call.status, usePopups.getState().alerts]).toEqual(['ended', []]);
});

test('a picture that couldn’t come, or was lost, comes by itself', async () => {
  const { _id, channelName } = stream;
  world.answerNext('/apis/live/get-token', { status: 500 });
  await openScreen('InteractiveRoom', { channelName, hosterinfo: { _id } });
  await waitFor(() => expect(inChannel()).toBe(1));
  // Somebody else takes the viewer's place.
  await joinChannel(channelName, rtcMembers(world, channelName)[0]);
  await waitFor(() => expect(inChannel()).toBe(2));
});

test('a camera goes on only for who asked, and off with a call or the end of the live', async () => {
  const { camera } = callDevices();
  await watch();
  const isIgnored = async (line: string) => {
    const asked = world.callsTo(`${path}/token`).length;
    approve();
    await type('Say something…', line);
    await tap('Send');
    await see(new RegExp(line));
    expect([world.callsTo(`${path}/token`).length, camera()]).toEqual([asked, 'off']);
  };
  await isIgnored('Never asked');
  await takeSeat();
  expect(camera()).toBe('on');
  await tap('Stop co-hosting?');
  await answerAlert('Stop co-hosting?', 'Stop');
  await waitFor(() => expect([camera(), stream.seats.size]).toEqual(['off', 0]));
  await isIgnored('Stepped down');

  await takeSeat();
  ring(world, omar, layla, 'audio');
  await tapNew('Answer call');
  await waitFor(() => expect([camera(), stream.seats.size, inChannel()]).toEqual(['off', 0, 0]));
  await rest();
  await tap('End call');
  await waitFor(() => expect([currentScreen(), inChannel()]).toEqual(['InteractiveRoom', 1]));
  await waitFor(() => expect(screen.queryByText('Connecting to host...')).toBeNull());

  await takeSeat();
  endStream(stream);
  await waitFor(() => expect(camera()).toBe('off'));
  await answerAlert('Live ended');
  await waitFor(() => expect([currentScreen(), inChannel()]).toEqual(['ListofLive', 0]));
});
