import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { CALL_CHANNEL, callNotificationId } from '#/core/notifications/display';
import { pressNotification } from '#/core/notifications/press';
import { receivePushInBackground } from '#/core/notifications/receivePush';
import { ringingCall } from '#/core/notifications/ringingCall';
import { notifySessionChanged } from '#/core/session/interactions';
import { storage } from '#/core/storage';
import { localNotifications } from '#/platform/localNotifications';
import { ring } from '../../localserver/messenger/calls';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import './background';

const { world } = server;
const [layla, omar] = world.people;

beforeEach(async () => {
  await storage.remove('pending-notification-open');
  await signIn();
});

test.each([0, 60_000])('without any screen, by a clock %i ms fast, a call rings and is declined', async (fast) => {
  const { _id: callId } = ring(world, omar, layla, 'audio');
  const sentAt = String(Date.now() - fast);
  const push = { data: { type: 'call_incoming', callId, sentAt, recipientId: layla._id } };
  await receivePushInBackground(push);
  const [data] = await localNotifications.shown();
  await pressNotification({ action: 'decline', data });
  await receivePushInBackground(push);
  expect(await localNotifications.shown()).toEqual([]);
  expect(world.calls.at(-1)).toMatchObject({ path: `/apis/messaging/calls/${callId}/decline`, status: 200 });
});

test('a call that was cancelled before it could ring stays silent', async () => {
  const pushes = ['call_incoming', 'call_cancel'].map((type) => ({ data: { type, callId: 'c' } }));
  await Promise.all(pushes.map(receivePushInBackground));
  expect(await localNotifications.shown()).toEqual([]);
});

test('a call that rings waits for no server, whatever rang out before it', async () => {
  const release = world.hold('/apis/messaging/calls/active');
  onTestFinished(release);
  onTestFinished(localNotifications.clear);
  for (const [id, sentAt] of Object.entries({ now: `${Date.now()}`, yesterday: '1' }))
    await localNotifications.show({
      id: callNotificationId(id),
      title: 'Omar',
      body: '',
      channel: CALL_CHANNEL,
      data: { type: 'call_incoming', callId: id, sentAt },
    });
  expect(await ringingCall()).toMatchObject({ callId: 'now' });
  expect(await localNotifications.shown()).toHaveLength(1);
});

test('an answer outlives the start that it brings about', async () => {
  const data = { type: 'call_incoming', callId: 'c' };
  await pressNotification({ action: 'answer', data });
  await pressNotification({ action: 'open', data });
  expect(await storage.getJson('pending-notification-open')).toEqual({ ...data, answer: '1' });
});

test.each([
  ['an alert', { data: { title: 'Omar', body: 'Hi' } }, 1],
  ['what the system shows', { data: { title: 'Omar' }, notification: { title: 'Omar' } }, 0],
  ['nothing to read', { data: { type: 'message' } }, 0],
  ['a call that is over', { data: { type: 'call_incoming', callId: 'c', sentAt: '1' } }, 0],
  ['an alert for somebody else', { data: { title: 'Omar', recipientId: omar._id } }, 0],
])('a push in the background: %s', async (_, message, shown) => {
  await receivePushInBackground({ messageId: 'm', ...message });
  expect(await localNotifications.shown()).toHaveLength(shown);
  await localNotifications.cancel('m');
});

test('a signed-out phone shows nothing any more, and rings for nobody', async () => {
  await receivePushInBackground({ messageId: 'm', data: { title: 'Omar', body: 'Just between us' } });
  await storage.remove('userdata');
  notifySessionChanged();
  await expect.poll(localNotifications.shown).toEqual([]);
  await receivePushInBackground({ data: { type: 'call_incoming', callId: 'c' } });
  expect(await localNotifications.shown()).toEqual([]);
});
