import { logFailure } from '#/core/net/errors';
import { openLink, pressNotification } from '#/core/notifications/press';
import { receivePushInBackground } from '#/core/notifications/receivePush';
import { backgroundSync } from '#/messenger/backgroundSync';
import { runInBackground } from '#/platform/backgroundRunner';
import { links } from '#/platform/links';
import { localNotifications } from '#/platform/localNotifications';
import { push } from '#/platform/push';

// What the phone may start the app's code for without any screen. It asks for these before anything is drawn.
push.handleInBackground(receivePushInBackground);
localNotifications.handleInBackground(pressNotification);
runInBackground(backgroundSync);
// A link that opens the app after such a start comes before its screens.
links.listen((address) => void openLink(address).catch((error) => logFailure('Link', error)));
