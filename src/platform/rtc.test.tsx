import { render } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { callDevices, joinChannel } from '#tests/rtc';
import { server } from '#tests/server';
import { rtcMembers, rtcToken } from '../../localserver/core/rtc';
import { LocalPicture, rtc } from './rtc';
import type { RtcOptions } from './rtcSession';

function open(channel: string, options: Partial<RtcOptions> = {}) {
  const heard: string[] = [];
  const session = rtc.open({
    appId: 'app',
    channel,
    uid: 1,
    token: rtcToken(server.world, channel, 1),
    role: 'caller',
    video: true,
    onJoined: () => heard.push('joined'),
    onMemberJoined: (uid) => heard.push(`+${uid}`),
    onMemberLeft: (uid) => heard.push(`-${uid}`),
    onEnd: (reason) => heard.push(reason),
    ...options,
  });
  onTestFinished(session.close);
  return { session, heard: () => heard.join(' ') };
}

test('those who send are told of as they come and go, and a switch set before the join holds', async () => {
  const { microphone, camera } = callDevices();
  const leave = await joinChannel('talk', 2);
  const { session, heard } = open('talk');
  session.set({ microphone: false });
  await expect.poll(heard).toBe('joined +2');
  expect([microphone(), camera()]).toEqual(['muted', 'on']);
  const picture = render(<LocalPicture />);
  expect(picture.container.querySelector('video')?.srcObject).toBeTruthy();
  picture.unmount();
  await joinChannel('talk', 3, { sends: false });
  await joinChannel('elsewhere', 4);
  await joinChannel('talk', 5);
  leave();
  await expect.poll(heard).toBe('joined +2 +5 -2');
  session.close();
  expect([microphone(), camera()]).toEqual(['off', 'off']);
  await expect.poll(() => rtcMembers(server.world, 'talk')).toEqual([3, 5]);
});

test.each(['audio', 'video'])('closed while the browser asks for %s, nothing stays on', async (asked) => {
  let answered = false;
  const { microphone, camera } = callDevices({
    prompt(kind) {
      if (kind !== asked) return;
      session.close();
      setTimeout(() => (answered = true));
    },
  });
  const { session, heard } = open('brief');
  await expect.poll(() => answered).toBe(true);
  expect([microphone(), camera(), heard()]).toEqual(['off', 'off', '']);
});

test('a new session takes the engine over, and closing the former leaves it alone', async () => {
  const { microphone, camera } = callDevices();
  const former = open('first');
  await expect.poll(former.heard).toBe('joined');
  const next = open('second', { video: false });
  await joinChannel('first', 2);
  await expect.poll(next.heard).toBe('joined');
  former.session.close();
  expect([former.heard(), microphone(), camera()]).toEqual(['joined taken over', 'on', 'off']);
});

test.each([
  ['audio', 'no microphone'],
  ['video', 'joined'],
] as const)('with %s refused: %s', async (kind, outcome) => {
  const { camera } = callDevices({ refused: [kind] });
  await expect.poll(open('refusing').heard).toBe(outcome);
  expect(camera()).toBe('off');
});

test.each([
  ['another channel', () => rtcToken(server.world, 'other', 1)],
  ['another uid', () => rtcToken(server.world, 'private', 2)],
  ['any uid', () => rtcToken(server.world, 'private', 0)],
  ['another use', () => server.world.sign({ use: 'access', channel: 'private', uid: 1 }, 60)],
])('a token for %s is refused, and the microphone goes off', async (_, token) => {
  const { microphone } = callDevices();
  await expect.poll(open('private', { token: token() }).heard).toBe('failed');
  expect(microphone()).toBe('off');
});
