import { expect, test } from 'vitest';
import { ring } from '../../localserver/messenger/calls';
import { openApp, server } from './openApp';

test('a call rings, is answered, and frees the engine when the back key ends it', async () => {
  const phone = await openApp();
  const { world } = server;
  const [layla, omar] = world.people;
  await expect.poll(() => world.online(), { timeout: 30_000 }).toContain(layla._id);
  const call = ring(world, omar, layla, 'video');
  await phone.press('Answer call');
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

  phone.ask('back');
  await expect.poll(() => [call.status, phone.ask('rtc')], { timeout: 30_000 }).toEqual(['ended', undefined]);
});
