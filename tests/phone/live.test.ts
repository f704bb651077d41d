import { expect, test } from 'vitest';
import { isIn, tellMember, tellRoom } from '../../localserver/live/room';
import { sell } from '../../localserver/live/store';
import { streams } from '../../localserver/live/streams';
import { endCall, ring } from '../../localserver/messenger/calls';
import { openApp, server } from './openApp';

const patiently = { timeout: 30_000 };

test('a viewer takes a seat and buys coins, then goes live and ends it', async () => {
  const { world } = server;
  const [me] = world.people;
  const [watched] = streams(world);
  const phone = await openApp();
  const engine = () => phone.ask('rtc');
  await phone.open('ListofLive');
  await phone.press('Watch live');
  await phone.see('215 watching');
  const watching = { channel: watched.channelName, uid: 0, profile: 1, role: 2 };
  await expect.poll(engine, patiently).toMatchObject(watching);
  phone.ask('leave');
  phone.ask('rtcEvent', 'onConnectionStateChanged', { state: 5 });
  expect(engine()).toBeUndefined();
  phone.ask('enter');
  await expect.poll(engine, patiently).toMatchObject(watching);
  await phone.press('Request');
  await phone.press('OK');
  watched.seats.add(me._id);
  tellRoom(watched, 'cohost-approved', { _id: me._id });
  await phone.see('You are now a Co-host! Your video is starting.');
  expect(engine()).toMatchObject({ role: 1, publishes: true, camera: true, microphone: true });
  const { token } = engine();
  phone.ask('rtcEvent', 'onTokenPrivilegeWillExpire');
  await expect.poll(() => engine().token, patiently).not.toBe(token);
  expect(world.claims(engine().token, 'rtc')?.sends).toBe(true);
  phone.ask('rtcEvent', 'onClientRoleChangeFailed');
  await phone.see('Could not start your camera on the live.');
  expect(engine()).toMatchObject({ role: 2, publishes: false });

  const coins = me.coins;
  await phone.open('GetCoins');
  phone.ask('storeSells', sell(world, 'phone', 'coins_100'));
  await phone.press('Coins 100');
  phone.ask('dropStore');
  await phone.press('Buy 100 coins · AED 9.99');
  await phone.see('Coins added');
  expect([me.coins, phone.ask('unfinishedPurchases'), engine()]).toEqual([coins + 100, [], undefined]);
  phone.ask('dismissAlert');

  await phone.open('CreateStream');
  await phone.pressNew('Start Streaming');
  await phone.see('Mute');
  const [own] = streams(world);
  expect(engine()).toMatchObject({ channel: own.channelName, uid: 1, role: 1 });
  await expect.poll(() => isIn(own, me._id), patiently).toBe(true);
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 7 });
  await phone.see('CO-HOST');

  const told = () => ['enableLocalAudio', 'muteAllRemoteAudioStreams'].map((name) => phone.called(name).length);
  const before = told();
  phone.ask('leave');
  await expect.poll(engine, patiently).toMatchObject({ listens: false, loads: false, films: false });
  phone.ask('enter');
  await expect.poll(engine, patiently).toMatchObject({ listens: true, loads: true, films: true, publishes: true });
  await phone.press('Mute');
  expect(told()).toEqual(before.map((count) => count + 2));
  await phone.press('Unmute');

  const call = ring(world, world.people[1], me, 'audio');
  await expect.poll(engine, patiently).toMatchObject({ loads: false, microphone: false, camera: false });
  endCall(world, call, 'ended');
  await expect.poll(engine, patiently).toMatchObject({ loads: true, microphone: true, camera: true });
  await phone.press('Close');
  await phone.press('End live');
  await phone.see('Your live has ended');
  expect([own.status, engine()]).toEqual(['ended', undefined]);
  phone.ask('emit', 'url', { url: `plendisocial://live/${own._id}` });
  await phone.see('This broadcast has finished.');
});

test('on an iPhone a request for a seat waits until the host has shared the live', async () => {
  const { world } = server;
  const [me, ...others] = world.people;
  const phone = await openApp({ ios: true });
  await phone.open('CreateStream');
  await phone.pressNew('Start Streaming');
  await phone.see('Mute');
  const [own] = streams(world);
  await expect.poll(() => isIn(own, me._id), patiently).toBe(true);
  const askWhileSharing = async ({ _id, name }: typeof me) => {
    const before = phone.called('share').length;
    phone.ask('browse');
    await phone.press('Share');
    await expect.poll(() => phone.called('share').length, patiently).toBeGreaterThan(before);
    tellMember(own, me._id, 'cohost-request', { _id, name });
    await phone.settle();
  };
  await askWhileSharing(others[0]);
  phone.ask('browsed');
  await phone.see('Accept');
  await phone.press('Close');
  await askWhileSharing(others[1]);
  phone.ask('browsed', 'called off');
  await phone.press('Mute');
  await phone.pressNew('Accept');
});
