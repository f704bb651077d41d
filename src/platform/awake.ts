import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let lastTag = 0;

/** Keeps the screen on until the returned function is called: for what runs while nobody touches the phone. */
export function keepAwake() {
  const tag = `awake-${++lastTag}`;
  activateKeepAwakeAsync(tag).catch(() => undefined);
  return () => void deactivateKeepAwake(tag).catch(() => undefined);
}
