import { device } from '#/platform/device';
import { reachability } from '#/platform/reachability';

function read(get: () => string) {
  try {
    return get() || '';
  } catch {
    return '';
  }
}

/** "Samsung SM-A515F", but "Google Pixel 7" where the model begins with the brand already. */
function nameDevice(brand: string, model: string) {
  const name = model.toLowerCase().startsWith(brand.toLowerCase()) ? model : `${brand} ${model}`;
  return name.trim().slice(0, 80);
}

export const appVersion = read(device.appVersion);
export const deviceName = nameDevice(read(device.brand), read(device.model));

let deviceId = '';
let network = '';

export async function getDeviceId() {
  deviceId ||= await device.id().catch(() => '');
  return deviceId;
}

export const currentNetwork = () => network;

export function setNetwork(type: string) {
  network = type;
}

void getDeviceId();
reachability.listen((state) => setNetwork(state.type));

export function deviceHeaders(): Record<string, string> {
  const headers = {
    'x-device-id': deviceId,
    'x-platform': device.platform,
    'x-device-name': deviceName,
    'x-app-version': appVersion,
    'x-network': network,
  };
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value !== ''));
}
