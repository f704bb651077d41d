import { constants, emitter, nativeModule, recorded } from '../android/modules';

nativeModule('NotifeeApiModule', {
  ...constants({ ANDROID_API_LEVEL: 35 }),
  ...emitter,
  ...recorded('createChannels displayNotification cancelAllNotifications cancelAllNotificationsWithIds'),
  getDisplayedNotifications: async () => [],
  getInitialNotification: async () => null,
});
