import { getMessaging, getToken } from '@react-native-firebase/messaging';

/** Messages that the server sends to the phone itself. */
export const push = {
  token: () => getToken(getMessaging()),
};
