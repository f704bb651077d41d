import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { currentUserId } from '#/core/session/storedUser';
import { wasOpen } from '#/i18n/turnLayout';
import { links } from '#/platform/links';
import { localNotifications, type Press } from '#/platform/localNotifications';
import { push } from '#/platform/push';
import { secureScreen } from '#/platform/secureScreen';
import { readLiveLink } from './liveLink';
import { queueNotificationOpen } from './queue';
import { type PushData, readPush } from './records';
import { ringingCall, showCallScreen, stopRinging } from './ringingCall';

async function declineFromNotification(pressed: PushData) {
  const { callId } = pressed;
  // The server may be out of reach, and the call's screen is behind other apps.
  await stopRinging(pressed);
  const userId = await currentUserId();
  if (callId && userId)
    await apiClient.post(apiPath`/apis/messaging/calls/${callId}/decline`, { userId }).catch(() => undefined);
}

/** A notification of the app's own was pressed, in front or in the background, with or without a screen. */
export async function pressNotification({ action, data }: Press) {
  const pressed = readPush(data);
  if (action === 'decline') return declineFromNotification(pressed);
  await queueNotificationOpen(pressed, action === 'answer');
}

export async function openLink(address: string | null) {
  const link = address ? readLiveLink(address) : undefined;
  if (link) await queueNotificationOpen(link);
}

/**
 * The app has come to the front. The phone does that by itself for a call, and says nothing about it: a call that still
 * rings is shown at once, as whatever lies beneath may be read on a locked phone. Without a call nobody may see the app there.
 */
export async function openRingingCall() {
  const call = await ringingCall();
  if (call) showCallScreen(call);
  else if (useCurrentRoute.getState().name !== 'CallScreen') secureScreen.showOverLock(false);
}

/**
 * Opens what started the app: a notification, a push or a link. Ask once for each start, as the phone goes on naming it,
 * also when the app has started itself anew since.
 */
export async function openLaunch() {
  if (await wasOpen()) return;
  const unknown = () => null;
  const [press, message, address] = await Promise.all([
    localNotifications.launched().catch(unknown),
    push.launched().catch(unknown),
    links.launched().catch(unknown),
  ]);
  if (press) await pressNotification(press);
  if (message) await queueNotificationOpen(readPush(message.data));
  await openLink(address);
}
