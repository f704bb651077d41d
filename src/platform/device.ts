import { Platform } from 'react-native';
import DeviceInfo from 'react-native-device-info';

/** What the phone says about itself; a text that it can't tell is empty. */
export const device = {
  platform: Platform.OS as 'android' | 'ios' | 'web',
  id: () => DeviceInfo.getUniqueId(),
  brand: () => DeviceInfo.getBrand(),
  model: () => DeviceInfo.getModel(),
  appVersion: () => DeviceInfo.getVersion(),
  buildNumber: () => DeviceInfo.getBuildNumber(),
  osVersion: () => DeviceInfo.getSystemVersion(),
  carrier: () => DeviceInfo.getCarrier(),
  isTablet: () => DeviceInfo.isTablet(),
};
