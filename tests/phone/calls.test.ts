import { expect, test } from 'vitest';
import { calls, endCall } from '../../localserver/messenger/calls';
import { callFromOmar, openApp, server } from './openApp';
import type { Phone } from './phone';

test('a call rings, is answered, and frees the engine when the back key ends it', async () => {
  const phone = await openApp();
  const call = await callFromOmar('video');
  await phone.pressNew('Answer call');
  await phone.see('Toggle camera');
  await expect
    .poll(() => phone.ask('rtc'), { timeout: 30_000 })
    .toMatchObject({ channel: call.channelName, camera: true });
  expect([phone.called('vibrateByPattern'), phone.called('cancel').length > 0]).toEqual([[[[0, 800, 800], 0]], true]);
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 1 });
  await expect.poll(() => phone.texts().join(' '), { timeout: 30_000 }).toMatch(/\b0:\d\d/);
  await phone.press('Toggle microphone');
  await phone.settle();
  expect(phone.ask('rtc')).toMatchObject({ microphone: false, speaker: true });
  expect(phone.ask('sleepsAtEar')).toBe(false);
  // They interrupt the sound.
  for (const name of ['enableLocalAudio', 'muteAllRemoteAudioStreams']) expect(phone.called(name)).toEqual([]);

  phone.ask('back');
  await expect.poll(() => [call.status, phone.ask('rtc')], { timeout: 30_000 }).toEqual(['ended', undefined]);
});

test.each([
  ['its button', (phone: Phone) => phone.press('End call')],
  ['the other side', () => endCall(server.world, calls(server.world)[0], 'ended')],
  ['a lost connection', (phone: Phone) => phone.ask('rtcEvent', 'onUserOffline', { remoteUid: 1 })],
])('a voice call goes on behind other apps until %s ends it', async (_, end) => {
  const phone = await openApp();
  await callFromOmar();
  await phone.pressNew('Answer call');
  await expect.poll(() => phone.ask('service'), { timeout: 30_000 }).toBe('running-call');
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 1 });
  phone.ask('leave');
  await phone.settle();
  expect([phone.ask('rtc')?.microphone, phone.ask('service')]).toEqual([true, 'running-call']);

  phone.ask('enter');
  await phone.rest();
  await end(phone);
  await expect
    .poll(() => [phone.ask('rtc'), phone.ask('service')], { timeout: 30_000 })
    .toEqual([undefined, undefined]);
  expect(phone.ask('notifications')).toEqual([]);
});

test.each([false, true])('a cheek presses nothing in a voice call (on an iPhone: %s)', async (ios) => {
  const phone = await openApp({ ios });
  const sleeps = (expected: boolean) => expect.poll(() => phone.ask('sleepsAtEar'), { timeout: 30_000 }).toBe(expected);
  await callFromOmar();
  await phone.pressNew('Answer call');
  await sleeps(true);
  await phone.press('Toggle speaker');
  await sleeps(false);
  await phone.press('Toggle speaker');
  await sleeps(true);
  await phone.rest();
  await phone.press('End call');
  await sleeps(false);
});

test('a call that was joined behind other apps ends there, too', async () => {
  const phone = await openApp({ allowed: ['RECORD_AUDIO', 'BLUETOOTH_CONNECT'] });
  await callFromOmar();
  await phone.pressNew('Answer call');
  phone.ask('leave');
  await expect.poll(() => phone.ask('rtc')?.channel, { timeout: 30_000 }).toBeTruthy();
  await phone.settle();
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 1 });
  phone.ask('rtcEvent', 'onUserOffline', { remoteUid: 1 });
  await expect.poll(() => phone.ask('rtc'), { timeout: 30_000 }).toBeUndefined();
  phone.ask('enter');
  await phone.settle();
  expect([phone.ask('service'), phone.ask('notifications')]).toEqual([undefined, []]);
});

test('the notification of a call leads back to it', async () => {
  const phone = await openApp();
  await callFromOmar();
  await phone.pressNew('Answer call');
  await expect.poll(() => phone.ask('service'), { timeout: 30_000 }).toBe('running-call');
  const pressed = (notification: object) => phone.ask('pressShown', { __notifee_notification: notification });
  pressed({ id: 'n1', data: { type: 'login_alert' } });
  await phone.see("Where you're signed in");
  await phone.settle();
  expect(phone.texts()).not.toContain('Toggle microphone');
  pressed(phone.ask('notifications')[0]);
  await phone.see('Toggle microphone');
});

test.each([true, false])(
  'a second call shows nothing but the first one over the lock screen (in front: %s)',
  async (inFront) => {
    const phone = await openApp();
    await callFromOmar();
    await phone.pressNew('Answer call');
    await phone.see('Connecting...');
    if (!inFront) {
      phone.ask('pressShown', { __notifee_notification: { id: 'n1', data: { type: 'login_alert' } } });
      await phone.see("Where you're signed in");
    }
    phone.ask('lock');
    const data = { type: 'call_incoming', callId: 'second', actorName: 'Noura' };
    phone.ask('task', 'ReactNativeFirebaseMessagingHeadlessTask', { data });
    await expect.poll(() => phone.ask('notifications'), { timeout: 30_000 }).toHaveLength(2);
    await phone.settle();
    expect(phone.called('showOverLock').at(-1)).toEqual([inFront]);

    const decline = { type: 2, detail: { notification: { data }, pressAction: { id: 'decline' } } };
    phone.ask('task', 'app.notifee.notification-event', decline);
    const declined = () => server.world.calls.some(({ path }) => path.endsWith('/second/decline'));
    await expect.poll(declined, { timeout: 30_000 }).toBe(true);
    expect(phone.called('showOverLock').at(-1)).toEqual([inFront]);
  },
);

test('a call that was ended by swiping the app away keeps the screen on no longer', async () => {
  const phone = await openApp();
  await callFromOmar();
  await phone.pressNew('Answer call');
  await expect.poll(() => phone.ask('service'), { timeout: 30_000 }).toBe('running-call');
  expect(phone.ask('awake')).toBe(true);
  phone.ask('swipeAway');
  await expect.poll(() => phone.ask('rtc'), { timeout: 30_000 }).toBeUndefined();
  phone.ask('start', 'main', {});
  await expect.poll(() => phone.ask('awake'), { timeout: 30_000 }).toBe(false);
});
