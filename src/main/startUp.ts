import { AppState } from 'react-native';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { logFailure } from '#/core/net/errors';
import { createChannels } from '#/core/notifications/display';
import { openRingingCall, pressNotification } from '#/core/notifications/press';
import { flushNotificationOpen, queueNotificationOpen } from '#/core/notifications/queue';
import { receivePush } from '#/core/notifications/receivePush';
import { readPush } from '#/core/notifications/records';
import { untilNoCall } from '#/core/notifications/ringingCall';
import { requestAllPermissions } from '#/core/permissions/requestAllPermissions';
import { keepPushToken } from '#/core/push/keepPushToken';
import { registerPushToken } from '#/core/push/registerPushToken';
import { dropLeftToken } from '#/core/push/unregisterPushToken';
import { localNotifications } from '#/platform/localNotifications';
import { permissions } from '#/platform/permissions';
import { push } from '#/platform/push';
import { secureScreen } from '#/platform/secureScreen';

const steps = {
  'no call': untilNoCall,
  permissions: requestAllPermissions,
  notifications: () => permissions.request('notifications'),
  channels: createChannels,
  'push token': () => dropLeftToken().then(push.token).then(keepPushToken),
};

/** One after the other; what fails doesn't cost the user the rest. */
async function initApp() {
  for (const [name, step] of Object.entries(steps))
    await step().catch((error) => logFailure(`Start-up: ${name}`, error));
}

/** Everything that comes in from outside the app's screens, from now until the returned function is called. */
export function startUp() {
  const report = (error: unknown) => logFailure('Notification', error);
  const toFront = () => {
    dropLeftToken().catch(() => undefined);
    // There may have been no network when the app started.
    void registerPushToken();
    void flushNotificationOpen();
    openRingingCall().catch(report);
  };
  const appState = AppState.addEventListener('change', (state) => state === 'active' && toFront());
  const stops = [
    () => appState.remove(),
    useCurrentRoute.subscribe((now, before) => {
      void flushNotificationOpen();
      // There was no screen yet that a call could be shown on.
      if (!before.name) openRingingCall().catch(report);
      // On a locked phone only the call itself may be seen.
      if (before.name === 'CallScreen' && now.name !== before.name) secureScreen.showOverLock(false);
    }),
    push.onToken((token) => void keepPushToken(token).catch(report)),
    push.onMessage((message) => void receivePush(message).catch(report)),
    push.onPress(({ data }) => void queueNotificationOpen(readPush(data)).catch(report)),
    localNotifications.onPress((press) => pressNotification(press).catch(report)),
  ];
  void initApp();
  toFront();
  return () => stops.forEach((stop) => stop());
}
