import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { whenActive } from './whenActive';

let lastTag = 0;

/** Keeps the screen on until the returned function is called: for what runs while nobody touches the phone. */
export function keepAwake() {
  const tag = `awake-${++lastTag}`;
  const awake = activateKeepAwakeAsync(tag).catch(() => undefined);
  // The phone may take two calls out of order, and would then stay awake for good. So it would on Android when the app has
  // no window any more.
  return () => void awake.then(() => whenActive(() => deactivateKeepAwake(tag))).catch(() => undefined);
}
