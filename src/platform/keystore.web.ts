import type { keystore as phone } from './keystore';
import { keyValue } from './keyValue';

/** A browser has no keystore: secrets lie in its local storage. */
export const keystore: typeof phone = {
  get: (key) => keyValue.getItem(key),
  set: (key, value) => keyValue.setItem(key, value),
  remove: (key) => keyValue.removeItem(key),
};
