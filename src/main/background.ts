import { pressNotification } from '#/core/notifications/press';
import { receivePushInBackground } from '#/core/notifications/receivePush';
import { backgroundSync } from '#/messenger/backgroundSync';
import { runInBackground } from '#/platform/backgroundRunner';
import { localNotifications } from '#/platform/localNotifications';
import { push } from '#/platform/push';

// What the phone may start the app's code for without any screen. It asks for these before anything is drawn.
push.handleInBackground(receivePushInBackground);
localNotifications.handleInBackground(pressNotification);
runInBackground(backgroundSync);
