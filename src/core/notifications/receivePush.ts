import { Product_name } from '#/core/config';
import { emit } from '#/core/events';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { isOpen, navigationRef } from '#/core/navigation/navigationRef';
import { currentUserId } from '#/core/session/storedUser';
import { restoreLanguage } from '#/i18n/language';
import { t } from '#/i18n/t';
import { secureScreen } from '#/platform/secureScreen';
import { type PushMessage, systemRings } from '#/platform/push';
import { showAlert, showIncomingCall } from './display';
import { NOTIFICATIONS_CHANGED } from './markRead';
import { type PushData, readPush } from './records';
import { isSettled, showCallScreen, stillRinging, stopRinging } from './ringingCall';

/** A shared phone still gets what was meant for its former user. */
async function isForMe({ recipientId }: PushData) {
  const me = await currentUserId();
  return me !== '' && (!recipientId || recipientId === me);
}

/** The chat that a message belongs to is on the screen. */
function isOpenChat({ groupId, actorId }: PushData) {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (route?.name !== 'ChatDetails') return false;
  const { partner, userinfo } = (route.params ?? {}) as { partner?: string; userinfo?: { _id?: string } };
  return (partner || userinfo?._id || '') === (groupId || actorId || '');
}

/** What the server says itself has a translation; what somebody has written is shown as it is. */
async function show(push: PushData, id: string, title: string, body: string) {
  await restoreLanguage();
  const isMessage = push.type === 'message';
  await showAlert(id, isMessage || title === push.actorName ? title : t(title), isMessage ? body : t(body), push);
}

/** A push has arrived while the app is in front. */
export async function receivePush({ data, notification, messageId = '' }: PushMessage) {
  const push = readPush(data);
  if (push.type === 'call_cancel') return stopRinging(push);
  if (!(await isForMe(push))) return;
  if (push.type === 'call_incoming') return showCallScreen(await stillRinging(push));
  if (push.type === 'message' && isOpenChat(push)) return;
  emit(NOTIFICATIONS_CHANGED);
  const body = notification?.body || push.body || '';
  if (!body && !notification?.title) return;
  await show(push, push.notificationId || messageId, notification?.title || push.title || Product_name, body);
}

/** A push has arrived while no screen of the app is in front: there may be none at all. */
export async function receivePushInBackground({ data, notification, messageId = '' }: PushMessage) {
  const push = readPush(data);
  if (push.type === 'call_cancel') return stopRinging(push);
  if (!(await isForMe(push))) return;
  if (push.type === 'call_incoming') {
    if (notification && systemRings) return;
    const call = await stillRinging(push);
    if (!call) return;
    await showIncomingCall(call);
    // A phone that was out of reach gets both pushes at once, and this one takes longer.
    if (isSettled(call.callId)) return stopRinging(call);
    // On a locked phone this can bring the app up at once, which then looks for what rings. Where another call is covered it
    // would show what covers that.
    if (!isOpen('CallScreen') || useCurrentRoute.getState().name === 'CallScreen') secureScreen.showOverLock(true);
    return;
  }
  // What has a part of its own for it is shown by the phone's system.
  if (notification || (!push.title && !push.body)) return;
  await show(push, push.notificationId || messageId, push.title ?? '', push.body ?? '');
}
