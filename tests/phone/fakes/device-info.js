import { emitter, nativeModule } from '../android/modules';
import { google } from './phone-position';

nativeModule('RNDeviceInfo', {
  ...emitter,
  brand: 'google',
  model: 'Pixel 7',
  appVersion: '1.0.0',
  buildNumber: '1',
  systemVersion: '15',
  isTablet: false,
  getUniqueId: async () => 'phone',
  syncUniqueId: async () => 'phone',
  getCarrier: async () => '',
  hasGms: async () => google,
});
