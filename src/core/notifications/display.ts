import { onUserChange } from '#/core/session/storedUser';
import { shorten } from '#/core/shorten';
import { restoreLanguage } from '#/i18n/language';
import { t } from '#/i18n/t';
import { localNotifications } from '#/platform/localNotifications';
import type { PushData } from './records';

export const ALERT_CHANNEL = 'plendi_alerts';
export const CALL_CHANNEL = 'plendi_calls';
/** Silent: for the call that the user is in. */
export const CALL_CHANNEL_ONGOING = 'plendi_ongoing_call';

const RING_TIME = 45_000;
/** Less than this left isn't worth a ring. */
const SHORTEST_RING = 3_000;

let channels: Promise<void> | undefined;

const callButtons = () => ({ decline: t('Decline'), answer: t('Answer') });

/** Names the kinds of notification, and a call's buttons, in the user's language. */
export async function createChannels() {
  await restoreLanguage();
  await localNotifications.createChannels([
    { id: ALERT_CHANNEL, name: t('Messages and activity') },
    { id: CALL_CHANNEL, name: t('Incoming calls'), sound: 'ring' },
    { id: CALL_CHANNEL_ONGOING, name: t('Ongoing calls'), sound: 'none' },
    // For what the server has the system show without naming a channel of ours.
    { id: 'default', name: t('Default Channel') },
  ]);
  await localNotifications.nameCallButtons(callButtons());
}

/** Makes sure of the kinds of notification that the phone's settings list, and of the user's language. */
function ensureChannels() {
  channels ??= createChannels().catch((error) => {
    channels = undefined;
    throw error;
  });
  return channels;
}

export async function showAlert(id: string, title: string, body: string, data: PushData = {}) {
  await ensureChannels();
  const tag = data.type === 'message' && data.actorId ? `msg-${data.actorId}` : undefined;
  await localNotifications.show({
    id,
    title: shorten(title),
    body,
    data: data as Record<string, string>,
    channel: ALERT_CHANNEL,
    tag,
  });
}

/** How much longer a call rings, in milliseconds; 0 when it isn't worth it any more. */
export function ringTimeLeft({ sentAt, ringTimeoutMs }: PushData, now = Date.now()) {
  const left = (Number(ringTimeoutMs) || RING_TIME) - (now - (Number(sentAt) || now));
  return left < SHORTEST_RING ? 0 : left;
}

export const callNotificationId = (callId: string) => `call-${callId}`;

export async function showIncomingCall(data: PushData) {
  const time = ringTimeLeft(data);
  if (!data.callId || !time) return;
  await ensureChannels();
  await localNotifications.show({
    id: callNotificationId(data.callId),
    title: shorten(data.isGroup ? data.groupName || data.actorName || t('Group call') : data.actorName || t('Someone')),
    body: t(data.kind === 'video' ? 'Incoming video call' : 'Incoming voice call'),
    data: { ...(data as Record<string, string>), type: 'call_incoming' },
    channel: CALL_CHANNEL,
    call: { time, ...callButtons() },
  });
}

export async function cancelCallNotification(callId?: string) {
  if (callId) await localNotifications.cancel(callNotificationId(callId)).catch(() => undefined);
}

// The next user of the phone doesn't read what was shown to this one.
onUserChange(() => void localNotifications.clear().catch(() => undefined));
