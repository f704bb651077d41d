import { constants, emitter, nativeModule, silent } from '../android/modules';

const app = { appConfig: { name: '[DEFAULT]' }, options: { appId: '1', messagingSenderId: '1' } };

nativeModule('NativeRNFBTurboApp', {
  ...constants({ NATIVE_FIREBASE_APPS: [app], FIREBASE_RAW_JSON: '{}' }),
  ...emitter,
  ...silent('eventsNotifyReady eventsAddListener eventsRemoveListener'),
});
nativeModule('NativeRNFBTurboUtils', constants({}));
nativeModule('NativeRNFBTurboMessaging', {
  ...constants({ isAutoInitEnabled: true }),
  getToken: async () => 'push-token',
  getInitialNotification: async () => null,
});
