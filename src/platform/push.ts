import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { Platform } from 'react-native';

/** `notification` is what the phone's system shows by itself while the app isn't in front. */
export type PushMessage = Pick<RemoteMessage, 'messageId' | 'data' | 'notification'>;

/** An iPhone itself rings for a call whose push has a visible part: the same notification once more would ring anew. */
export const systemRings = Platform.OS === 'ios';

type Listener<Heard> = (heard: Heard) => void;

/** Messages that the server sends to the phone itself. What listens gives back the function that stops it. */
export const push = {
  token: () => getToken(getMessaging()),
  /** Nothing reaches this phone under its token any more; the next one is new. Needs a network. */
  dropToken: () => deleteToken(getMessaging()),
  /** The service gave this phone a new token. */
  onToken: (listener: Listener<string>) => onTokenRefresh(getMessaging(), listener),
  /** One arrived while the app is in front. */
  onMessage: (listener: Listener<PushMessage>) => onMessage(getMessaging(), listener),
  /** One arrived while it isn't; the phone may have started the app's code for it alone, without a screen. */
  handleInBackground: (handle: (message: PushMessage) => Promise<void>) =>
    setBackgroundMessageHandler(getMessaging(), handle),
  /** One that the system showed was pressed and brought the app back. */
  onPress: (listener: Listener<PushMessage>) =>
    onNotificationOpenedApp(getMessaging(), (message) => {
      listener(message);
      // Else the app's next window would be told of it, as of what started that.
      void getInitialNotification(getMessaging());
    }),
  /** The one whose press started the app. */
  launched: (): Promise<PushMessage | null> => getInitialNotification(getMessaging()),
};
