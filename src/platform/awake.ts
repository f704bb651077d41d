import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let lastTag = 0;

/** Keeps the screen on until the returned function is called: for what runs while nobody touches the phone. */
export function keepAwake() {
  const tag = `awake-${++lastTag}`;
  const awake = activateKeepAwakeAsync(tag).catch(() => undefined);
  // The phone may take two calls out of order, and would then stay awake for good.
  return () => void awake.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
}
