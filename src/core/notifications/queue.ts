import { SIGN_IN_ROUTES } from '#/core/navigation/home';
import { navigationRef } from '#/core/navigation/navigationRef';
import { storedUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { inTurn } from '#/platform/inTurn';
import { markNotificationsRead } from './markRead';
import { openNotification } from './open';
import { eventOf, type PushData, readPush } from './records';

const KEY = 'pending-notification-open';
/** The phone may report one press in two ways. */
const SAME_PRESS = 3000;

// Taking an open out must not remove a newer one that is just being written.
const withQueue = inTurn();
const opening = inTurn();

let last = { key: '', at: 0 };

const read = async () => readPush(await storage.getJson(KEY));

const take = () =>
  withQueue(async () => {
    const data = await read();
    // Not removed: a full phone takes nothing out.
    await storage.set(KEY, '');
    return data;
  });

const put = (data: PushData) =>
  withQueue(async () => {
    const { callId, answer } = await read();
    // The phone reports the call once more when it opens the app: that must not take the answer back.
    if (answer && callId === data.callId && !data.answer) return;
    await storage.set(KEY, JSON.stringify(data));
  });

/**
 * Opens what was pressed, as soon as somebody is signed in and there is a screen to open it on. The newest press counts.
 * Only the button answers a call: on Android any other app can start this one, with data of its own.
 */
export async function queueNotificationOpen(data: PushData, answer = false) {
  await put({ ...data, answer: answer ? '1' : undefined });
  await flushNotificationOpen();
}

/** Opens what waits, if it may be opened now. */
export const flushNotificationOpen = () => opening(openWaiting).catch(() => undefined);

async function openWaiting() {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  if (!route || SIGN_IN_ROUTES.has(route) || !(await storage.get(KEY))) return;
  const me = (await storedUser())?._id;
  if (!me) return;
  const data = await take();
  if (!Object.keys(data).length || (data.recipientId && data.recipientId !== me)) return;
  // "Answer" is another wish than the press that showed the call.
  const key = `${data.notificationId ?? JSON.stringify(Object.entries(data).sort())} ${data.answer ?? ''}`;
  if (key === last.key && Math.abs(Date.now() - last.at) < SAME_PRESS) return;
  last = { key, at: Date.now() };
  const { notificationId } = data;
  // Links and message banners have ids that the server doesn't know.
  if (notificationId && !/^(link|local):/.test(notificationId))
    markNotificationsRead([notificationId]).catch(() => undefined);
  await openNotification(eventOf(data), me, { answer: data.answer === '1' });
}
