import type { device as phone } from './device';
import { keyValue } from './keyValue';

const ID = 'device-id';

async function id() {
  const stored = await keyValue.getItem(ID);
  if (stored) return stored;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(12)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  await keyValue.setItem(ID, made);
  return made;
}

export const device: typeof phone = {
  platform: 'web',
  id,
  brand: () => '',
  model: () => /(Firefox|Edg|Chrome|Safari)/.exec(navigator.userAgent)?.[0] ?? 'Browser',
  appVersion: () => '1.0.0',
  buildNumber: () => '',
  osVersion: () => '',
  carrier: async () => '',
  isTablet: () => false,
};
