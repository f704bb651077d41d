import notifee, {
  AndroidCategory,
  AndroidImportance,
  AndroidVisibility,
  type Event,
  EventType,
  type Notification,
  type NotificationPressAction,
} from 'react-native-notify-kit';
import { asWritten } from './asWritten';

export interface Channel {
  id: string;
  name: string;
  /** "ring", for calls: the app's own sound, shown whole on a locked phone. */
  sound?: 'ring' | 'none';
}

export interface CallButtons {
  decline: string;
  answer: string;
}

export interface LocalNotification {
  id: string;
  title: string;
  body: string;
  data: Record<string, string>;
  channel: string;
  tag?: string;
  /** A call: it rings for so many milliseconds and has these two buttons. */
  call?: { time: number } & CallButtons;
}

/** A press on the notification itself, or on one of a call's buttons. */
export interface Press {
  action: 'open' | 'decline' | 'answer';
  data: Record<string, unknown>;
}

const RING = [400, 800, 400, 800];
const loud = { importance: AndroidImportance.HIGH, vibration: true };
const looks = {
  ring: { ...loud, sound: 'ringtone', vibrationPattern: RING, visibility: AndroidVisibility.PUBLIC },
  default: { ...loud, sound: 'default', visibility: AndroidVisibility.PRIVATE },
  none: { importance: AndroidImportance.LOW, vibration: false, visibility: AndroidVisibility.PRIVATE },
};
const open = { id: 'default', launchActivity: 'default' };
const decline = { id: 'decline' };
const answer = { id: 'answer', launchActivity: 'default' };

function pressOf(notification?: Notification, pressed?: NotificationPressAction): Press {
  const action = pressed?.id === decline.id || pressed?.id === answer.id ? (pressed.id as Press['action']) : 'open';
  return { action, data: notification?.data ?? {} };
}

const hear =
  (listener: (press: Press) => unknown) =>
  async ({ type, detail }: Event) => {
    if (type !== EventType.PRESS && type !== EventType.ACTION_PRESS) return;
    await listener(pressOf(detail.notification, detail.pressAction));
    // Else the library would name it to the app's next window, as what started that.
    await notifee.getInitialNotification();
  };

const ringing = ({ time, ...labels }: NonNullable<LocalNotification['call']>): Notification['android'] => ({
  category: AndroidCategory.CALL,
  visibility: AndroidVisibility.PUBLIC,
  ongoing: true,
  autoCancel: false,
  sound: 'ringtone',
  loopSound: true,
  timeoutAfter: time,
  fullScreenAction: open,
  actions: [
    { title: labels.decline, pressAction: decline },
    { title: labels.answer, pressAction: answer },
  ],
});

/** Notifications that the app itself posts on the phone. */
export const localNotifications = {
  createChannels: (channels: Channel[]) =>
    notifee.createChannels(channels.map(({ id, name, sound }) => ({ id, name, ...looks[sound ?? 'default'] }))),

  /** An iPhone knows a call's buttons by name, also in a push that it shows by itself: it is told at the start. */
  nameCallButtons: (buttons: CallButtons) =>
    notifee.setNotificationCategories([
      {
        id: 'call',
        actions: [
          { id: decline.id, title: buttons.decline, destructive: true },
          { id: answer.id, title: buttons.answer, foreground: true },
        ],
      },
    ]),

  async show({ channel, tag, call, title, body, ...notification }: LocalNotification) {
    await notifee.displayNotification({
      ...notification,
      title: asWritten(title),
      body: asWritten(body),
      // Android draws only the outline of a small icon: the launcher's would be a white square.
      android: {
        channelId: channel,
        tag,
        smallIcon: 'notification_icon',
        importance: AndroidImportance.HIGH,
        pressAction: open,
        ...(call && ringing(call)),
      },
      ios: call ? { categoryId: 'call', sound: 'ringtone.wav' } : { sound: 'default' },
    });
  },

  cancel: (id: string) => notifee.cancelNotification(id),
  /** Takes away all of the app's, those that the phone's system showed for it included. */
  clear: () => notifee.cancelAllNotifications(),
  /** What those carry that are on the phone now. */
  shown: async (): Promise<Press['data'][]> =>
    (await notifee.getDisplayedNotifications()).map(({ notification }) => notification.data ?? {}),

  /** Hears presses while the app is in front; gives back the function that stops listening. */
  onPress: (listener: (press: Press) => unknown) => notifee.onForegroundEvent(hear(listener)),
  /** Takes the other presses; the phone may have started the app's code for it alone, without a screen. */
  handleInBackground(handle: (press: Press) => Promise<unknown>) {
    notifee.onBackgroundEvent(hear(handle));
    // On an iPhone the library hears nothing before it was asked for something.
    this.shown().catch(() => undefined);
  },
  /** The press that started the app. */
  async launched(): Promise<Press | null> {
    const launch = await notifee.getInitialNotification();
    return launch && pressOf(launch.notification, launch.pressAction);
  },
};

const none: LocalNotification[] = [];

/** The notifications that the app has to draw, and what their controls do: none, the phone shows them. */
export const useDrawnNotifications = () => none;
export const pressDrawn = (_notification: LocalNotification, _action?: Press['action']) => {};
