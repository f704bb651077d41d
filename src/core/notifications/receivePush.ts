import { CommonActions } from '@react-navigation/native';
import { Product_name } from '#/core/config';
import { emit } from '#/core/events';
import { isOpen, navigationRef } from '#/core/navigation/navigationRef';
import { currentUserId } from '#/core/session/storedUser';
import { secureScreen } from '#/platform/secureScreen';
import type { PushMessage } from '#/platform/push';
import { cancelCallNotification, ringTimeLeft, showAlert, showIncomingCall } from './display';
import { NOTIFICATIONS_CHANGED } from './markRead';
import { type PushData, readPush } from './records';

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

function showCallScreen(data: PushData) {
  if (!navigationRef.isReady() || isOpen('CallScreen') || !ringTimeLeft(data)) return;
  const { callId, channelName, kind = 'audio', actorId, actorName, actorImage } = data;
  const peer = { _id: actorId, name: actorName, image: actorImage };
  navigationRef.dispatch(CommonActions.navigate('CallScreen', { callId, channelName, kind, peer, incoming: true }));
}

/** A push has arrived while the app is in front. */
export async function receivePush({ data, notification, messageId = '' }: PushMessage) {
  const push = readPush(data);
  if (push.type === 'call_cancel') return cancelCallNotification(push.callId);
  if (!(await isForMe(push))) return;
  if (push.type === 'call_incoming') return showCallScreen(push);
  if (push.type === 'message' && isOpenChat(push)) return;
  emit(NOTIFICATIONS_CHANGED);
  const body = notification?.body || push.body || '';
  if (!body && !notification?.title) return;
  await showAlert(push.notificationId || messageId, notification?.title || push.title || Product_name, body, push);
}

/** A push has arrived while no screen of the app is in front: there may be none at all. */
export async function receivePushInBackground({ data, notification, messageId = '' }: PushMessage) {
  const push = readPush(data);
  if (push.type === 'call_cancel') {
    secureScreen.showOverLock(false);
    return cancelCallNotification(push.callId);
  }
  if (!(await isForMe(push))) return;
  if (push.type === 'call_incoming') {
    if (ringTimeLeft(push)) secureScreen.showOverLock(true);
    return showIncomingCall(push);
  }
  // What has a part of its own for it is shown by the phone's system.
  if (notification || (!push.title && !push.body)) return;
  await showAlert(push.notificationId || messageId, push.title ?? '', push.body ?? '', push);
}
