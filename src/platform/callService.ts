import { Platform } from 'react-native';
import notifee from 'react-native-notify-kit';
import { asWritten } from './asWritten';
import { whenActive } from './whenActive';

interface RunningCall {
  title: string;
  body: string;
  /** The kind of notification that it is. */
  channel: string;
  /** For whoever hears its press. */
  data: Record<string, string>;
}

const ID = 'running-call';
const android = Platform.OS === 'android';

/** Android lets the service run for as long as this lasts. */
let running = Promise.resolve();
if (android) notifee.registerForegroundService(() => running);

/**
 * Lets a call's microphone go on while the screen is off or another app is in front, until the returned function is called.
 * Android takes it away from an app without such a service, which shows a notification, and lets it begin only in front.
 */
export function serveCall({ channel, title, body, data }: RunningCall) {
  // An iPhone goes on by itself: the app has its background mode for sound.
  if (!android) return () => undefined;
  let over = false;
  let finish = () => {};
  running = new Promise((done) => {
    finish = done;
  });
  const begun = whenActive(async () => {
    if (over) return false;
    await notifee.displayNotification({
      id: ID,
      title: asWritten(title),
      body: asWritten(body),
      data,
      android: {
        channelId: channel,
        asForegroundService: true,
        ongoing: true,
        smallIcon: 'notification_icon',
        pressAction: { id: 'default', launchActivity: 'default' },
      },
    });
    return true;
  }).catch(() => false);
  return () => {
    over = true;
    finish();
    // To stop it Android starts it, and ends an app behind others for which it never ran.
    void begun.then((runs) => (runs ? notifee.stopForegroundService() : undefined)).catch(() => undefined);
  };
}
