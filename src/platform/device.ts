import { Platform } from 'react-native';
import DeviceInfo from 'react-native-device-info';
import { keystore } from './keystore';

/** A backup takes an iPhone's id along to the next one. What lies in the keystore stays behind. */
async function iPhoneId() {
  const known = await keystore.get('deviceId');
  if (known) return known;
  const id = await DeviceInfo.syncUniqueId();
  await keystore.set('deviceId', id);
  return id;
}

/** What the phone says about itself; a text that it can't tell is empty. */
export const device = {
  platform: Platform.OS as 'android' | 'ios' | 'web',
  id: () => (Platform.OS === 'ios' ? iPhoneId() : DeviceInfo.getUniqueId()),
  brand: () => DeviceInfo.getBrand(),
  model: () => DeviceInfo.getModel(),
  appVersion: () => DeviceInfo.getVersion(),
  buildNumber: () => DeviceInfo.getBuildNumber(),
  osVersion: () => DeviceInfo.getSystemVersion(),
  carrier: () => DeviceInfo.getCarrier(),
  isTablet: () => DeviceInfo.isTablet(),
};
